/*
 * Binds columns of the table to setters for the prize defaults, the spawn parameters and the
 * drone's parameters, then reads the rows through them. Prize columns go through SetPrize, so the
 * proportion and the amount of one prize can come from separate columns. Last, the defaults are
 * copied to the environments, because the ordinary rolls read those copies.
 */
namespace BrakmorTolvin.Rules;

/// <content>Reads the table "Fairie".</content>
public sealed partial class FairieManager
{
    public void LoadFromParse(GameTable rows)
    {
        var table = new NumberTable("Fairie");
        table.Number("CashPrizePercent", value => SetPrize(Prize.Cash, old => old with { Proportion = value }));
        table.Number("SharePrizePercent", value => SetPrize(Prize.Shares, old => old with { Proportion = value }));
        table.Number("GoldPrizePercent", value => SetPrize(Prize.Gold, old => old with { Proportion = value }));
        table.Number("CashGranted", value => SetPrize(Prize.Cash, old => old with { Amount = value }));
        table.Number("SharesGranted", value => SetPrize(Prize.Shares, old => old with { Amount = value }));
        table.Number("GoldGranted", value => SetPrize(Prize.Gold, old => old with { Amount = value }));
        table.Number("EnemyInitialWaitTime", value => SpawnParams.InitialWaitTime = value);
        table.Number("EnemyRepeatWaitTime", value => SpawnParams.RepeatWaitTime = value);
        table.Number("EnemyMinSpawnTime", value => SpawnParams.MinSpawnTime = value);
        table.Number("EnemyMaxSpawnTime", value => SpawnParams.MaxSpawnTime = value);
        table.Number("EnemyAliveTime", value => SpawnParams.AliveTime = value);
        table.Whole("EnemyMaxPerSector", value => SpawnParams.MaxEnemiesPerSector = value);
        table.Whole("IVIDroneMultiplierValue", value => DroneIVIParams.IVIDroneMultiplierValue = value);
        table.Whole("IVIDroneMultiplierDurationSeconds", value => DroneIVIParams.IVIDroneMultiplierDuration = value);
        table.Whole("IVIDroneCooldownSeconds", value => DroneIVIParams.IVIDroneCooldownSeconds = value);
        table.Read(rows);
        // Has to follow the read, or the environments would keep the earlier numbers. It also
        // overwrites what OnRavozorPerkChanged has put there.
        ResetPrizes();
    }

    /// <summary>
    /// Replaces the entry with a changed copy, so a new amount leaves the proportion alone, and the
    /// other way round.
    /// </summary>
    private void SetPrize(Prize prize, Func<PrizeConfig, PrizeConfig> change) =>
        m_defaultPrizeData[(int)prize] = change(m_defaultPrizeData[(int)prize]);
}

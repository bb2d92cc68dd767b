namespace BrakmorTolvin.Rules;

/// <content>Reads the table "Fairie".</content>
public sealed partial class FairieManager
{
    public void LoadFromParse(GameTable rows)
    {
        foreach (ValueMap row in rows)
        {
            if (row.ContainsKey("Fairie") && row.ContainsKey("Value"))
            {
                Set(row.GetText("Fairie"), row);
            }
        }

        ResetPrizes();
    }

    private void Set(string key, ValueMap row)
    {
        float value = (float)Math.Max(row.GetDouble("Value"), 0);
        int whole = Math.Max(row.GetInt("Value"), 0);
        switch (key)
        {
            case "CashPrizePercent":
                SetPrize(Prize.Cash, old => old with { Proportion = value });
                break;
            case "SharePrizePercent":
                SetPrize(Prize.Shares, old => old with { Proportion = value });
                break;
            case "GoldPrizePercent":
                SetPrize(Prize.Gold, old => old with { Proportion = value });
                break;
            case "CashGranted":
                SetPrize(Prize.Cash, old => old with { Amount = value });
                break;
            case "SharesGranted":
                SetPrize(Prize.Shares, old => old with { Amount = value });
                break;
            case "GoldGranted":
                SetPrize(Prize.Gold, old => old with { Amount = value });
                break;
            case "EnemyInitialWaitTime":
                SpawnParams.InitialWaitTime = value;
                break;
            case "EnemyRepeatWaitTime":
                SpawnParams.RepeatWaitTime = value;
                break;
            case "EnemyMinSpawnTime":
                SpawnParams.MinSpawnTime = value;
                break;
            case "EnemyMaxSpawnTime":
                SpawnParams.MaxSpawnTime = value;
                break;
            case "EnemyAliveTime":
                SpawnParams.AliveTime = value;
                break;
            case "EnemyMaxPerSector":
                SpawnParams.MaxEnemiesPerSector = whole;
                break;
            case "IVIDroneMultiplierValue":
                DroneIVIParams.IVIDroneMultiplierValue = whole;
                break;
            case "IVIDroneMultiplierDurationSeconds":
                DroneIVIParams.IVIDroneMultiplierDuration = whole;
                break;
            case "IVIDroneCooldownSeconds":
                DroneIVIParams.IVIDroneCooldownSeconds = whole;
                break;
        }
    }

    private void SetPrize(Prize prize, Func<PrizeConfig, PrizeConfig> change) =>
        m_defaultPrizeData[(int)prize] = change(m_defaultPrizeData[(int)prize]);
}

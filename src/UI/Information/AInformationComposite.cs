using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Anything that can show a piece of information.</summary>
public interface IInformationView<in T>
{
    SceneObject Object { get; }

    void Show(T data);
}

/// <summary>
/// Shows one piece of information in all views below it. Views below another composite of its class belong to that one. The game itself
/// doesn't use it.
/// </summary>
public abstract class AInformationComposite<T> : Component
{
    [NotStored]
    private List<IInformationView<T>>? m_components;

    /// <param name="reevaluateChildren">Looks for views that have come since the first time.</param>
    public virtual void Show(T data, bool reevaluateChildren = false)
    {
        if (m_components is null || reevaluateChildren)
        {
            m_components = Object.GetAllBelow<IInformationView<T>>(true);
            m_components.RemoveAll(view => FindOwner(view.Object) != this);
        }

        m_components.ForEach(view => view.Show(data));
    }

    private Component? FindOwner(SceneObject? item)
    {
        for (; item is not null; item = item.Parent)
        {
            if (item.Components.FirstOrDefault(component => component.GetType() == GetType()) is { } owner)
            {
                return owner;
            }
        }

        return null;
    }
}

/*
 * Gives a manager class one shared instance per world, looked up on first use. Instance asks the
 * world's State, which returns the held manager while it is alive and otherwise searches for one,
 * then has one made. Destroyed reports back to the same State; once the held manager has gone,
 * Instance yields only null.
 */
using Base;
using Engine;

namespace BrastelApi.Singleton;

/// <summary>
/// The base of managers that exist once. The first look-up finds the manager in the loaded scenes or makes it; from
/// then on it outlives its scene. Once destroyed it never comes back.
/// </summary>
public abstract class Singleton<T> : SceneComponent where T : Singleton<T>
{
    public static T? Instance => World.Current.Get<State>().Find();

    /// <summary>Whether there is one now; never makes it.</summary>
    public static bool HasInstance => World.Current.Get<State>().Held.Alive();

    protected internal override void Destroyed() => World.Current.Get<State>().Forget(this);

    private sealed class State
    {
        private bool isQuitting;

        public T? Held { get; private set; }

        public T? Find()
        {
            if (isQuitting)
            {
                Log.Warning($"[Singleton] Instance '{typeof(T).FullName}' already destroyed on application quit."
                    + " Won't create again - returning null.");
                return null;
            }

            // A search that fails leaves null here, so the next look-up searches again.
            return Held.Alive() ? Held : Held = Search();
        }

        public void Forget(SceneComponent gone)
        {
            // A spare copy on another object can go without effect. With nothing held, even the
            // end of a manager that was never looked up blocks later look-ups.
            if (Held == null || Held.Object == gone.Object)
            {
                isQuitting = true;
                Held = null;
            }
        }

        private static T? Search()
        {
            // Two are enough to tell one from several.
            var found = Engine.Find.All<T>().Take(2).ToArray();
            if (found.Length > 1)
            {
                Log.Error("[Singleton] Something went really wrong  - there should never be more than 1 singleton!"
                    + " Reopening the scene might fix it.");
                return found[0];
            }

            if (found.Length == 1)
            {
                Log.Info("[Singleton] Using instance already created: " + found[0].Object.Name);
                Stage.Current.Scenes.Keep(found[0].Object);
                return found[0];
            }

            return Make();
        }

        private static T? Make()
        {
            if (SingletonParts.Make<T>() is not { } made)
            {
                Log.Error($"[Singleton] '{typeof(T).FullName}' needs a template of its name.");
                return null;
            }

            made.Name = "(singleton) " + typeof(T).FullName;
            // The new object has no parent yet; this puts it on the stage, below what outlives
            // scenes.
            Stage.Current.Scenes.Keep(made);
            return made.Find<T>(inactive: true);
        }
    }
}

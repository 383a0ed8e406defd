/*
 * Covers things of which there is one per world: two kinds of singleton, routines run under a key,
 * and pooled resources. Manager is made from nothing when Instance is first read, while
 * PackageService comes from the template that MakeService registers under the same name.
 * Templates.Scan must run before anything that needs such a template. Each test enters a TestStage
 * of its own, and so starts without instances.
 */
using Kov.Core.Utils;
using KOV.Framework.Resources;

namespace Engine.Tests;

public class SingletonTests
{
    [Fact]
    public void A_manager_is_made_once_outlives_its_scene_and_never_comes_back()
    {
        using var world = new TestStage();
        // HasInstance only looks; reading Instance is what makes the manager.
        Assert.False(Manager.HasInstance);
        var manager = Manager.Instance!;
        Assert.True(manager.FoundItselfWaking);
        Assert.Equal("(singleton) Engine.Tests.SingletonTests+Manager", manager.Object.Name);
        world.Stage.Scenes.Load("Anything");
        world.Steps(3);
        Assert.Same(manager, Manager.Instance);

        manager.Object.DestroyNow();
        // Once destroyed, a manager is not made again in the same world, so late callers must
        // expect null. A new world starts afresh.
        Assert.Null(Manager.Instance);
        using var next = new TestStage();
        Assert.NotNull(Manager.Instance);
    }

    [Fact]
    public void A_service_comes_from_its_template_and_its_second_copy_destroys_itself()
    {
        Templates.Scan(typeof(SingletonTests).Assembly);
        using var world = new TestStage();
        var service = PackageService.Instance!;
        Assert.Equal("Core-PackageService", service.Object.Name);
        var copy = world.Add(new SceneObject("Copy") { new PackageService() });
        // The copy finds the place taken and is gone before Add returns, with no frame in between.
        Assert.False(copy.Alive());
        Assert.Same(service, PackageService.Instance);
        // Unknown has no template, and this kind of singleton can't be made without one.
        Assert.Throws<Kov.Core.Utils.Singleton.SingletonException>(() => Unknown.Instance);
        service.Object.DestroyNow();
        Assert.Null(PackageService.Instance);
    }

    [Fact]
    public void A_keyed_routine_replaces_the_one_before_it()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        CoroutineRunner.Run(Say("first"), "key");
        CoroutineRunner.Run(Say("second"), "key");
        world.Steps(3);
        // The first routine was still at its opening yield when the second took its key, so its
        // word is never heard.
        Assert.Equal(["second"], heard);
        // The second routine has run to its end by now, yet its key counts as running until Stop
        // is called.
        Assert.True(CoroutineRunner.IsRunning("key"));
        CoroutineRunner.Stop("key");
        Assert.False(CoroutineRunner.IsRunning("key"));

        IEnumerable<Wait?> Say(string word)
        {
            yield return null;
            heard.Add(word);
        }
    }

    [Fact]
    public void Resources_are_pooled_by_key()
    {
        Templates.Scan(typeof(SingletonTests).Assembly);
        using var world = new TestStage();
        var resources = ResourceController.Instance!;
        var template = resources.GetResource<SceneTemplate>("PackageService")!;
        Assert.Equal(template, resources.GetResource<SceneTemplate>("PackageService"));
        Assert.Null(resources.GetResource<SceneTemplate>("Nothing"));
        var cache = resources.GetCache<ObjectCache<SceneTemplate>>("PackageService");
        // Both requests count as handed out, though they gave equal templates. Returning one puts
        // it back into the pool, and the next request gets that very object.
        Assert.Equal(2, cache.NumActive);
        cache.ReturnInstance(template);
        Assert.Same(template, cache.GetResource<SceneTemplate>("PackageService"));
    }

    [Template("PackageService")]
    private static SceneObject MakeService() => new("Service") { new PackageService() };

    public sealed class Manager : BrastelApi.Singleton.Singleton<Manager>
    {
        public bool FoundItselfWaking { get; private set; }

        /// <summary>
        /// Reading Instance in Wake must give this object, so it has to be registered before its
        /// hooks run.
        /// </summary>
        protected internal override void Wake() => FoundItselfWaking = Instance == this;
    }

    public sealed class PackageService : Kov.Core.Utils.Singleton.Singleton<PackageService>;

    public sealed class Unknown : Kov.Core.Utils.Singleton.Singleton<Unknown>;
}

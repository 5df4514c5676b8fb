/*
 * Checks the pools that hand out copies of a prefab and take them back for later use: the order of
 * reuse, the state a copy is in when its hooks run, delayed returns, and what a change of scene
 * does. Bubble writes each call of its hooks to a shared list, which SetUp empties. Most tests go
 * through ObjectPools, which finds the pool by prefab or instance, and one uses an ObjectPool
 * directly.
 */
#include <gtest/gtest.h>

#include "game/core/pools/IPoolable.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/pools/PoolableParent.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

namespace {
using Pooling::ObjectPool;
std::vector<std::string> toldByPools;

class Bubble : public Component, public IPoolable {
  FIELDS(Bubble, Component)
  void InitOnGotFromPool() override { toldByPools.push_back(Name() + (object.IsActive() ? " got" : " got too early")); }
  // Both hooks have to run while the object is active: after it is switched on when handed out,
  // and before it is switched off when returned. The text tells which order was kept.
  void DisposeOnReturnedToPool() override {
    toldByPools.push_back(Name() + (object.IsActive() ? " returned" : " returned too late"));
  }
};

class Pools : public testing::Test {
 protected:
  void SetUp() override {
    Scenes::MakeEmpty("Test");
    Time::scale = 1;
    prefab = SceneObject::Create("bubble");
    prefab->transform.SetPosition({3, 4, 0});
    prefab->Add<Bubble>();
    toldByPools.clear();
  }
  // Runs whole frames of a sixtieth of a second, so delays are measured by the game's own loop.
  void Play(float seconds) {
    for (int i = 0; i < seconds * 60; i++) Loop::Frame(1 / 60.0f);
  }
  Ref<SceneObject> prefab;
};

TEST_F(Pools, HandOutWhatCameBackInTheirOrder) {
  for (auto order : {ObjectPool::CollectionType::Stack, ObjectPool::CollectionType::Queue}) {
    Scenes::MakeEmpty("Test");
    prefab = SceneObject::Create("bubble");
    ObjectPools::InitializePool(prefab, {.collectionType = order});
    Ref<SceneObject> a = ObjectPools::GetOrCreate(prefab), b = ObjectPools::GetOrCreate(prefab);
    ObjectPools::Return(a);
    ObjectPools::Return(b);
    // The second return of a has to be ignored. If it were stored twice, the third GetOrCreate
    // below could hand out a while it is in use.
    ObjectPools::Return(a);
    bool lastFirst = order == ObjectPool::CollectionType::Stack;
    // With a and then b returned, the stack gives b first and the queue gives a first.
    EXPECT_EQ(ObjectPools::GetOrCreate(prefab), lastFirst ? b : a);
    EXPECT_EQ(ObjectPools::GetOrCreate(a), lastFirst ? a : b) << "an instance counts as its prefab";
    EXPECT_NE(ObjectPools::GetOrCreate(prefab), a);
  }
}

TEST_F(Pools, PlaceAnInstanceBeforeItHearsOfIt) {
  SceneObject& parent = SceneObject::Create("parent");
  parent.transform.SetLocalScale({2, 2, 2});
  // The scale asked for is that in the world: under a parent of scale 2, a world scale of 6 makes
  // a local scale of 3. The position stays that of the prefab, counted from the parent.
  Ref<SceneObject> bubble =
      ObjectPools::WithInit(prefab).WithParent(parent.transform).WithLossyScale({6, 6, 6}).GetOrCreate();
  EXPECT_EQ(bubble->transform.LocalPosition(), Vector3(3, 4, 0));
  EXPECT_EQ(bubble->transform.LocalScale(), Vector3(3, 3, 3));
  ObjectPools::Return(bubble);
  EXPECT_FALSE(bubble->ActiveSelf());
  EXPECT_TRUE(ObjectPools::IsInPool(bubble));

  bool wasNew = true, wasActive = true;
  // Notes the state just before the instance is handed out. It is a used one and still inactive,
  // so it can be set up before its hook runs.
  auto look = [&](const Pooling::PreInitializationArgs& args) {
    wasNew = args.isNewInstance;
    wasActive = args.instance->IsActive();
  };
  EXPECT_EQ(ObjectPools::WithInit(prefab).WithPosition({1, 1, 0}).WithPreInitialization(look).GetOrCreate(), bubble);
  EXPECT_EQ(bubble->transform.Position(), Vector3(1, 1, 0));
  EXPECT_EQ(bubble->transform.WorldScale(), Vector3(1, 1, 1)) << "nothing is left of its last use";
  EXPECT_FALSE(wasNew);
  EXPECT_FALSE(wasActive);
  EXPECT_EQ(toldByPools,
            (std::vector<std::string>{"bubble(Clone) got", "bubble(Clone) returned", "bubble(Clone) got"}));
}

TEST_F(Pools, TakeBackAtTheFirstDateUnlessReturnedBefore) {
  Ref<SceneObject> bubble = ObjectPools::WithInit(prefab).WithAutoReturn(1, false).GetOrCreate();
  // This date would be sooner, but it doesn't replace the one given first, as the bubble is still
  // out after 0.9 seconds.
  ObjectPools::ReturnDelayedUnscaled(bubble, 0.1f);
  Play(0.9f);
  EXPECT_FALSE(ObjectPools::IsInPool(bubble));
  Time::scale = 0;
  Play(1);
  EXPECT_FALSE(ObjectPools::IsInPool(bubble)) << "game time stands still";
  Time::scale = 1;
  // Game time now comes to 0.9 + 0.2 = 1.1 seconds, past the date at 1. The second spent at scale
  // 0 didn't count.
  Play(0.2f);
  EXPECT_TRUE(ObjectPools::IsInPool(bubble));

  ObjectPools::GetOrCreate(prefab);
  // The return right after this ends the use that the date belongs to. The same bubble is then
  // handed out again and has to stay out when half a second has passed.
  ObjectPools::ReturnDelayed(bubble, 0.5f);
  ObjectPools::Return(bubble);
  ObjectPools::GetOrCreate(prefab);
  Play(1);
  EXPECT_FALSE(ObjectPools::IsInPool(bubble)) << "the date was that of its former use";
}

TEST_F(Pools, EndWithTheirSceneOrTakeEverythingBack) {
  SceneObject& lasting = SceneObject::Create("lasting");
  Scenes::Keep(lasting);
  ObjectPools::InitializePool(lasting, {.initialCapacity = 2, .destroyPoolOnSceneLoaded = false});
  Ref<SceneObject> kept = ObjectPools::GetOrCreate(lasting);
  Ref<SceneObject> gone = ObjectPools::GetOrCreate(prefab), goneResting = ObjectPools::GetOrCreate(prefab);
  // Keep takes the instance out of the scene's reach, so it is the end of its pool that destroys
  // it.
  Scenes::Keep(gone);
  ObjectPools::Return(goneResting);

  Scenes::MakeEmpty("Next");
  Loop::Frame(1 / 60.0f);
  EXPECT_FALSE(gone) << "even out of its scene";
  EXPECT_FALSE(goneResting);
  EXPECT_TRUE(ObjectPools::IsInPool(kept));
  // Two were made in advance and GetOrCreate took one of them, so there was no need for a third.
  EXPECT_EQ(ObjectPool::Of(kept)->CreatedInstancesCount(), 2);
  EXPECT_EQ(ObjectPools::GetOrCreate(lasting), kept);
}

TEST_F(Pools, LeaveTheEventsOfAComponentToItsHooks) {
  prefab->Add<PoolableParent>();
  Ref<PoolableParent> parent = ObjectPools::GetOrCreate(prefab->Get<PoolableParent>());
  int returns = 0;
  parent->Returned.Add(parent, [&] { returns++; });
  // The 10 makes the two handlers tell apart: a sum of 1 means that only the event of the parent
  // was raised.
  parent->Get<Bubble>()->Returned.Add(parent, [&] { returns += 10; });
  ObjectPools::Return(parent);
  EXPECT_EQ(returns, 1) << "the bubble's hook raises nothing";
}

TEST_F(Pools, DestroyAStrangerButSkipTheirOwnDead) {
  ObjectPool pool(prefab);
  Ref<SceneObject> stranger = SceneObject::Create("stranger"), own = pool.GetOrCreate();
  // ObjectPools leaves an object that belongs to no pool as it is, while the pool itself destroys
  // a stranger given to it further down. The prefab outlives being returned to its own pool.
  ObjectPools::Return(stranger);
  pool.Return(prefab);
  pool.Return(own);
  // The pool now holds a destroyed instance, which GetOrCreate has to skip and give a living one
  // instead.
  Destroy(own);
  Play(0.1f);
  EXPECT_TRUE(stranger && prefab);
  EXPECT_TRUE(pool.GetOrCreate());
  pool.Return(stranger);
  Play(0.1f);
  EXPECT_FALSE(stranger);
}

TEST_F(Pools, TellThoseBelowThroughTheirParent) {
  SceneObject& parent = SceneObject::Create("flock");
  SceneObject::Create("one", parent.transform).Add<Bubble>();
  SceneObject::Create("hidden", parent.transform).Add<Bubble>();
  parent.transform.Child(1)->object.SetActive(false);
  parent.Add<PoolableParent>();
  ObjectPools::Return(ObjectPools::GetOrCreate(parent));
  // The child that is switched off hears of neither the handing out nor the return.
  EXPECT_EQ(toldByPools, (std::vector<std::string>{"one got", "one returned"}));
}
}  // namespace

/*
 * Checks the caches and lookup wrappers: values written back later, pooled lists, sprites found by
 * path, tables by level or id, and messages held back for a time. What matters in most of them is
 * what happens on the second use, after disposal, or when an entry is missing.
 */
#include "game/core/caching/CachedResourcesPathTexture.h"
#include "game/core/caching/CachedValues.h"
#include "game/core/caching/PhysicsCache.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/util/LoggerOnce.h"
#include "game/core/values/IndexerWrapper.h"
#include "game/core/values/SafeValuePerLevelReadOnlyIndexer.h"
#include "runtime/Log.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"

namespace {
TEST(CachedValues, WriteBackInTheirOrderAgainAndAgain) {
  std::string written;
  CachedValues cached;
  cached.CacheValue(7, [&](int value) { written += std::to_string(value); });
  cached.CacheValue(std::string("a"), [&](const std::string& value) { written += value; });
  cached.Restore();
  cached.Restore();
  cached.Dispose();
  cached.Restore();
  // Two restores write "7a" each and use nothing up. Dispose sets the values back to their
  // defaults but keeps the number's action, so what follows adds a single 0, and the text adds
  // nothing.
  EXPECT_EQ(written, "7a7a0");
}

TEST(PhysicsCache, NeverLendsOneListToTwo) {
  int firstId = 0;
  {
    PooledList first = PhysicsCache::GetOrCreateCollidersList();
    firstId = first.Id();
    // Giving a list back twice must not put it into the pool twice, or two later callers would
    // share it.
    first.Release();  // and once more when it ends
  }
  std::vector<PooledList<Ref<Collider>>> lent;
  // The lists are held in lent so that none returns to the pool during the loop. The first id must
  // turn up just once among the 50: used again, but not shared.
  for (int i = 0; i < 50; i++) lent.push_back(PhysicsCache::GetOrCreateCollidersList());
  EXPECT_EQ(std::ranges::count(lent, firstId, &PooledList<Ref<Collider>>::Id), 1);
}

TEST(ResourcesPath, FindsOneOfManyByItsName) {
  Ref<Sprite> settings = Content::Load<Sprite>("Interface/Icons/Settings");
  ASSERT_TRUE(settings);
  // A star parts the folder from the name, and what follows a second star has no effect. An
  // unknown or missing name finds nothing rather than some other sprite of the folder.
  EXPECT_EQ(ResourcesPath<Sprite>("Interface/Icons*Settings*ignored").LoadFromResources(), settings);
  EXPECT_FALSE(ResourcesPath<Sprite>("Interface/Icons*Nothing").LoadFromResources());
  EXPECT_FALSE(ResourcesPath<Sprite>("Interface/Icons*").LoadFromResources());
  EXPECT_EQ(CachedResourcesPathTexture("Interface/Icons").LoadSpriteFromResources("Settings"), settings);
}

TEST(ResourcesPath, IsDisposedAtEachSceneChangeWhileItExists) {
  struct Counting : IDisposablePath {
    explicit Counting(int& count) : count(count) {}
    void Dispose() const override { count++; }
    int& count;
  };
  int disposed = 0;
  {
    Counting path(disposed);
    CachedResourcesPathExtensions::SubscribeToAutoDispose(path);
    // The event is raised by hand, so no scene is loaded. The two calls inside the block count;
    // the one after it must no longer reach the path that has ended. The counter lives outside to
    // be readable then.
    LoadingScreen::SceneLoadingRequested("MainScene");
    LoadingScreen::SceneLoadingRequested("MainScene");
  }
  LoadingScreen::SceneLoadingRequested("MainScene");
  EXPECT_EQ(disposed, 2);
}

TEST(Indexers, EveryLevelHasAValue) {
  std::vector<int> table;
  SafeValuePerLevelReadOnlyIndexer<int> perLevel(table, -1);
  EXPECT_EQ(perLevel[1], -1);
  // The indexer was made while the table was empty and sees the new entries, so it looks at the
  // table itself. Levels count from 1: level 2 gives 20, anything below 1 the first value and 99
  // the last.
  table = {10, 20, 30};
  for (auto [level, value] : {std::pair{-4, 10}, {0, 10}, {1, 10}, {2, 20}, {3, 30}, {99, 30}})
    EXPECT_EQ(perLevel[level], value) << level;
}

TEST(Indexers, TheFirstOfAnIdWins) {
  struct Good : IHasUIDGetter {
    int Uid() const override { return 5; }
  } first, second;
  // The empty entry has to be skipped without being read. Both goods carry id 5, so the pointers
  // are compared to tell which one was found.
  std::vector<Good*> goods{nullptr, &first, &second};
  IndexerWrapperByUID<Good*> byUid(goods);
  EXPECT_EQ(byUid[5], &first);
  EXPECT_EQ(byUid[1], nullptr);
}

TEST(LoggerOnce, RepeatsItselfOnlyAfterItsTime) {
  Scenes::MakeEmpty("Test");
  ExpectError("again and again");
  int before = Log::errorCount;
  // 150 frames are 2.5 seconds. With an interval of 2 seconds the message is logged at the start
  // and once more after it, and the calls between are swallowed.
  for (int frame = 0; frame < 150; frame++) {
    Dev::LoggerOnce::LogError("again and again", nullptr, 2, false);
    Loop::Frame(1 / 60.0f);
  }
  EXPECT_EQ(Log::errorCount - before, 2);
}
}  // namespace

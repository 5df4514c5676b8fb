/*
 * Tests the bookkeeping behind windows without opening one: the order of the queue, the names in
 * the registry and the kinds of scene. The queue is filled with bare handlers and emptied again,
 * and the paths that come out are joined to one string for comparison.
 */
#include <gtest/gtest.h>

#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/manager/WindowsQueue.h"
#include "runtime/object/Scene.h"

namespace {
TEST(WindowQueue, OrdersByNumberAndThinsOutByTags) {
  // A window is given by path, number, an empty field and tags. Low numbers leave first and equal
  // ones in order of arrival, so 5, 1, 5, 3 gives BDAC. Among windows that share a tag the highest
  // number stays, and equals stay together. An empty tag binds nothing.
  struct {
    std::vector<WindowData> come;
    std::string stay;
  } cases[] = {
      {{{"A", 5}, {"B", 1}, {"C", 5}, {"D", 3}}, "BDAC"},
      {{{"A", 10, {}, {"x"}}, {"B", 5, {}, {"x"}}}, "A"},
      {{{"A", 10, {}, {"x"}}, {"B", 10, {}, {"x"}}}, "AB"},
      {{{"A", 5, {}, {"x"}}, {"B", 5}, {"C", 8, {}, {"x"}}}, "BC"},
      {{{"A", 1, {}, {"x"}}, {"B", 9, {}, {"y"}}, {"C", 5, {}, {"x", "y"}}}, "AB"},  // the dropped one removes nothing
      {{{"A", 1, {}, {""}}, {"B", 2, {}, {""}}}, "AB"}};
  for (const auto& [come, stay] : cases) {
    UIWindowManager::WindowsQueue queue;
    for (const WindowData& data : come)
      queue.EnqueueByTags({TWindowHandler<AWindowBase>(data.ResourcePath, data), {}, {}, false});
    std::string order;
    while (queue.Any()) order += queue.Dequeue().Handler().ResourcesPath();
    EXPECT_EQ(order, stay);
  }
}

// LoadWindow finds a template by the end of its path.
TEST(WindowRegistry, HoldsNoNameTwice) {
  std::set<std::string> names;
  for (const IWindowHandler& handler : WindowHandler::GetAllHandlersReflection())
    EXPECT_TRUE(names.insert(handler.ResourcesPath().substr(handler.ResourcesPath().find_last_of('/'))).second);
  // Has to be changed whenever a window is added or removed.
  EXPECT_EQ(names.size(), 111u);
}

TEST(WindowSceneKinds, AreFoundByTheirNamesAndByThoseOfScenes) {
  // Makes MapScene the current scene, which is why its kind is displayed as "Current" below.
  Scenes::MakeEmpty("MapScene");
  EXPECT_EQ(SceneType::Parse("LevelBonus")->ToString(), "[LevelScene, Bonus]");
  EXPECT_FALSE(SceneType::Parse("levelbonus"));
  EXPECT_EQ(SceneType::ParseFromSceneName("LevelScene"), SceneType::LevelCampain);
  EXPECT_EQ(SceneType::ParseFromSceneName("MapScene")->DisplayName(), "Current");
  // A known scene without a kind gives an empty result, while an unknown one throws.
  EXPECT_FALSE(SceneType::ParseFromSceneName("GDPR"));
  EXPECT_THROW(SceneType::ParseFromSceneName("Nowhere"), std::invalid_argument);
  Scenes::MakeEmpty("Test");
}
}  // namespace

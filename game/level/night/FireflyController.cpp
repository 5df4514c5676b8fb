/*
 * Draws one of five fixed points for each swarm, once at start, without giving a point out twice.
 */
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelView.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

// Spreads swarms of fireflies over five places above the ground.
class FireflyController : public Component {
 public:
  std::vector<Ref<SceneObject>> fireflys;  // more than five stay where they are
  FIELDS(FireflyController, Component, fireflys)

  void OnStart() override;
};

// The step is a tenth of what remains of the view's width after the camera's size is taken off.
// The sine takes i in radians and staggers the heights: i = 0 gives y = -10, i = 2 about -5.5, i =
// 4 about -13.8.
static std::vector<Vector2> FireflyPlaces() {
  float step = (LevelView::ToWorld({1, 0}).x - LevelView::ToWorld({0, 0}).x - Camera::Main()->size) / 10;
  float left = InfoGameplayController::instance->HorizontalExtendLeft() + 20;
  std::vector<Vector2> places;
  for (float i : {0.0f, 2.0f, 4.0f, 6.0f, 8.0f}) places.push_back({left + step * i, 5 * std::sin(i) - 10});
  return places;
}

void FireflyController::OnStart() {
  std::vector<Vector2> spawnPoints = FireflyPlaces();
  for (const Ref<SceneObject>& swarm : fireflys) {
    if (spawnPoints.empty()) return;
    auto drawn = spawnPoints.begin() + Random::Shared().Range(0, static_cast<int>(spawnPoints.size()));
    swarm->transform.SetPosition(*drawn);
    // Erasing the point keeps two swarms from sharing it.
    spawnPoints.erase(drawn);
  }
}

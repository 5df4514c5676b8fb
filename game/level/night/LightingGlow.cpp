/*
 * Moves one animated flash to a random point of the land's outline, again and again. OnStart
 * starts the endless Work routine and collects the points once from the sky's mask; Show then
 * draws from that list. The sky with its mask and the gameplay field must exist by then, as they
 * are used unchecked.
 */
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/night/DayNightController.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Polyline.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

// Sheet lightning that flickers behind the silhouette of the land.
class LightingGlow : public Component {
 public:
  float minIntervalValue = 2, maxIntervalValue = 4;
  float borderExtend = 10;  // kept free at both edges, and 10 more at the player's
  FIELDS(LightingGlow, Component, minIntervalValue, maxIntervalValue, borderExtend)

  void StartWorkLighting() { StartRoutine(Work()); }
  float GetRandomTimeInterval() const;

  void OnStart() override;

 private:
  void FindPositions();
  Routine Work();
  void Show();

  std::vector<Vector2> positionsSpawn;
};

void LightingGlow::OnStart() {
  StartWorkLighting();
  FindPositions();
}

// Without a silhouette the list stays empty, and Show does nothing.
void LightingGlow::FindPositions() {
  const DayNightController& sky = *DayNightController::instance;
  Ref<Sprite> silhouette = sky.mask->Get<SpriteRenderer>()->sprite;
  if (!silhouette) return;
  InfoGameplayController& field = *InfoGameplayController::instance;
  // With the default border, a field from -50 to 50 leaves x between -30 and 40.
  float left = field.HorizontalExtendLeft() + borderExtend + 10, right = field.HorizontalExtendRight() - borderExtend;
  // The outline is in the sprite's own units, so it is scaled like the mask and then shifted, up
  // by 8 in the desert and down by 3 elsewhere.
  Vector2 scale = sky.mask->transform.WorldScale(), offset{0, sky.Season() == GameSeason::Desert ? 8.0f : -3.0f};
  for (const std::vector<Vector2>& outline : silhouette->Outline())
    for (Vector2 point : Simplified(outline, 0.24f))
      if (Vector2 place = point * scale + offset; place.x > left && place.x < right) positionsSpawn.push_back(place);
}

float LightingGlow::GetRandomTimeInterval() const { return Random::Shared().Range(minIntervalValue, maxIntervalValue); }

// It waits before the first flash too. Each call of StartWorkLighting adds another such loop.
Routine LightingGlow::Work() {
  for (;;) {
    co_await Seconds(GetRandomTimeInterval());
    Show();
  }
}

void LightingGlow::Show() {
  if (positionsSpawn.empty()) return;
  transform.SetPosition(positionsSpawn[Random::Shared().Range(0, static_cast<int>(positionsSpawn.size()))]);
  Get<Animator>()->Play("Show", 0, 0);
}

#include "game/level/night/LightingGlow.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/night/DayNightController.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Polyline.h"
#include "runtime/math/Random.h"

void LightingGlow::OnStart() {
  StartWorkLighting();
  FindPositions();
}

void LightingGlow::FindPositions() {
  const DayNightController& sky = *DayNightController::instance;
  Ref<Sprite> silhouette = sky.mask->Get<SpriteRenderer>()->sprite;
  if (!silhouette) return;
  InfoGameplayController& field = *InfoGameplayController::instance;
  float left = field.HorizontalExtendLeft() + borderExtend + 10, right = field.HorizontalExtendRight() - borderExtend;
  Vector2 scale = sky.mask->transform.WorldScale(), offset{0, sky.Season() == GameSeason::Desert ? 8.0f : -3.0f};
  for (const std::vector<Vector2>& outline : silhouette->Outline())
    for (Vector2 point : Simplified(outline, 0.24f))
      if (Vector2 place = point * scale + offset; place.x > left && place.x < right) positionsSpawn.push_back(place);
}

float LightingGlow::GetRandomTimeInterval() const { return Random::Shared().Range(minIntervalValue, maxIntervalValue); }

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

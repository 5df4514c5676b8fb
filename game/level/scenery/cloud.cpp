/*
 * Moves its object along x each frame. Unless it is a map cloud, it also takes a sprite from the
 * background by its index and starts a loop that sets it back to the left once it has left the
 * view.
 */
#include "game/level/scenery/cloud.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/helper/Helper.h"
#include "game/level/LevelView.h"
#include "game/level/scenery/BackgroundController.h"
#include "game/meta/map/menu/MainMenuBackground.h"
#include "game/services/consent/CloudControlModule.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"

void cloud::OnStart() {
  if (mapCloud) return;
  using enum SceneIndex;
  if (CloudControlModule::CloudState() == 0 &&
      Helper::IsActiveScene({LevelScene, SingleScene, ChristmasLevelScene, ShopScene}))
    return object.SetActive(false);
  // The short wait lets the background controller fill its list of clouds in its own OnStart
  // first.
  InvokeDelayed(this, 0.02f, [this] { LoadSprites(); });
  // Drawn once, so the cloud comes back at the same place and height each time.
  Vector2 start{Random::Shared().Range(-0.4f, -0.2f), Random::Shared().Range(0.7f, 0.9f)};
  StartRoutine(Wrap(LevelView::ToWorld(start), LevelView::ToWorld({1.1f, 1}).x));
}

void cloud::LoadSprites() {
  Ref<Sprite> sprite;
  if (backgroundController)
    sprite = backgroundController->GetCloudSprite(cloudIndex);
  else if (menuBackgroundController)
    sprite = menuBackgroundController->GetCloudSprite(cloudIndex);
  if (sprite) Get<SpriteRenderer>()->sprite = sprite;
}

void cloud::OnFrame() {
  transform.SetLocalPosition(transform.LocalPosition() + Vector3{Time::frame / 15 * movementSpeedMultiplier, 0, 0});
}

Routine cloud::Wrap(Vector3 startPosition, float endPosition) {
  while (true) {
    co_await Seconds(2 + Random::Shared().Value());
    // Both tests are needed: an unseen cloud may still be waiting on the left, and one past the
    // mark may still show its tail.
    if (!Get<SpriteRenderer>()->IsSeen() && transform.Position().x > endPosition) transform.SetPosition(startPosition);
  }
}

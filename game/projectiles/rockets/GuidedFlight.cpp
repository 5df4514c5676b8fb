/*
 * Keeps a mark on the target of a guided missile and draws the missile relative to its launcher.
 * Bind must come first, as it finds the steering and makes the mark; while listening, each
 * TargetSetted event moves the mark and shows it.
 */
#include "game/projectiles/rockets/GuidedFlight.h"

#include "game/projectiles/rockets/TrajectoryByPointsFly.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Projectile {

void GuidedFlight::Bind(Component& missile, Color markColor) {
  flyByPointsController = missile.Get<TrajectoryByPointsFly>();
  // The mark is copied once and then kept, so binding again only recolours and hides it.
  if (!aimObject) aimObject = Copy(*Content::LoadTemplate("Aim"));
  aimObject->Get<SpriteRenderer>()->color = markColor;
  aimObject->SetActive(false);
}

void GuidedFlight::Listen() {
  if (flyByPointsController) flyByPointsController->TargetSetted.Add(this, &GuidedFlight::ShowMark);
}

void GuidedFlight::StopListening() {
  if (flyByPointsController) flyByPointsController->TargetSetted.Remove(this, &GuidedFlight::ShowMark);
}

void GuidedFlight::ShowMark(Vector2 target) {
  aimObject->transform.SetPosition(target);
  aimObject->SetActive(true);
}

// Steering that stayed on would fly the missile off its next launcher, towards the old target.
void GuidedFlight::End() {
  if (aimObject) aimObject->SetActive(false);
  flyByPointsController->SetEnabled(false);
}

void GuidedFlight::DestroyMark() {
  if (aimObject) Destroy(aimObject);
}

void GuidedFlight::NoteLauncher(Ref<Transform> spawnPosition) {
  // A null launcher keeps the old one, and the same launcher saves a new search for its sprite.
  if (!spawnPosition || spawnPosition == parent) return;
  parent = spawnPosition;
  parentSpriteRenderer = parent->GetAbove<SpriteRenderer>();
}

void GuidedFlight::DrawByLauncher(SpriteRenderer& picture, int orderOffset) const {
  if (!parentSpriteRenderer) return;
  picture.sortingLayer = parentSpriteRenderer->sortingLayer;
  // With a launcher at order 10, an offset of -1 gives 9, behind it, and 1 gives 11, in front.
  picture.order = parentSpriteRenderer->order + orderOffset;
}

}  // namespace Logic::Projectile

/*
 * Moves an island by tweens and hands it to physics when it falls. OnEnabled slides it in, then
 * Hover bobs it without end; Fall kills the tweens and makes the body dynamic, and touching the
 * ground breaks the parts and deactivates the object.
 */
#include "game/enemies/units/island/FloatingIsland.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"

void FloatingIsland::OnEnabled() {
  constexpr float halfWidth = 10;
  Get<Body>()->SetKind(BodyKind::Kinematic);
  transform.SetLocalPosition({});
  transform.SetLocalAngle(0);
  // Measured from the resting place just restored. With the right edge at 12 and x at 3, way is
  // 19, which starts the island at 22, a half width beyond the edge.
  float way = InfoGameplayController::instance->HorizontalExtendRight() + halfWidth - transform.Position().x;
  transform.SetLocalPosition({way, 0, 0});
  flight = MoveLocalTo(&transform, {}, 2).Ease(Ease::OutCubic).OnEnd([this] { Hover(); }).Owner(this);
}

void FloatingIsland::Hover() {
  flight = MoveLocalYTo(&transform, -0.4f, 1.7f).Ease(Ease::InOutSine).Loops(Tween::Endless, Tween::BackAndForth);
}

void FloatingIsland::Rock(float hitForce) {
  rocking.Complete();  // or it would stay where that one had turned it
  // A force of 30 tilts it by 3 degrees; from 50 upwards the tilt stays at 5.
  rocking = PunchRotation(&transform, {0, 0, -std::min(hitForce / 10, 5.0f)}, 0.7f, 4, 0.7f);
}

void FloatingIsland::OnDisabled() {
  flight.Kill();
  rocking.Kill();
}

void FloatingIsland::Fall() {
  flight.Kill();
  rocking.Kill();
  Get<Body>()->SetKind(BodyKind::Dynamic);
}

// With all that is still on it. Its controller shows it again with the next unit.
void FloatingIsland::OnContactEnter(const Contact& contact) {
  if (!contact.object || !contact.object->HasTag(Tags::Ground)) return;
  for (const Ref<WeaponPart>& part : GetAllBelow<WeaponPart>()) part->PartDestroyed(false);
  EffectManager::PlayEffect(EffectManager::EffectsType::HorizontalDestroyedDust,
                            transform.Position() + Vector3{0, -3, 0}, 3);
  EffectManager::PlayCameraShakeEffect(0.6f, 30, 0);
  object.SetActive(false);
}

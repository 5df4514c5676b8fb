#include "game/enemies/units/island/FloatingIsland.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"

void FloatingIsland::OnEnabled() {
  constexpr float halfWidth = 10;
  Get<Body>()->SetKind(BodyKind::Kinematic);
  transform.SetLocalPosition({});
  transform.SetLocalAngle(0);
  float way = InfoGameplayController::instance->HorizontalExtendRight() + halfWidth - transform.Position().x;
  transform.SetLocalPosition({way, 0, 0});
  arrival = MoveLocalTo(&transform, {}, 2).Ease(Ease::OutCubic);
}

void FloatingIsland::OnDisabled() { arrival.Kill(); }

void FloatingIsland::OnFrame() {
  if (!GetAbove<Logic::Weapon::WeaponGeneric>()->IsDestroyed()) return;
  arrival.Kill();
  Get<Body>()->SetKind(BodyKind::Dynamic);
}

// With all that is still on it. Its controller shows it again with the next unit.
void FloatingIsland::OnContactEnter(const Contact& contact) {
  if (!contact.object || !contact.object->HasTag("Ground")) return;
  EffectManager::PlayEffect(EffectManager::EffectsType::HorizontalDestroyedDust, transform.Position(), 3);
  object.SetActive(false);
}

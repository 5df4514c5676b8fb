#include "game/player/tower/Tower.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/statistics/StatisticController.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Towers {

void Tower::InitializeTower(PlayerWeaponController& weapon, bool /*isRespawn*/) {
  playerWeapon = weapon;
  InfoGameplayController& info = *InfoGameplayController::instance;
  info.playerTower = this;
  if (partsTower.empty()) partsTower = GetAllBelow<TowerPart>(Inactive::Include);
  for (const Ref<TowerPart>& part : partsTower) {
    part->InitializePartTower(*this);
    info.towerParts.push_back(part->object);
  }
}

void Tower::RadiusDamage(Vector2 point, float maxDamage, float effectiveRadius, float maxDistance,
                         bool isPenetrateShield) {
  for (const Ref<TowerPart>& part : partsTower) {
    float distance = Distance(point, Vector2(part->transform.Position()));
    if (distance >= maxDistance) continue;
    part->HitValueCheck(distance <= effectiveRadius ? maxDamage : effectiveRadius / distance * maxDamage,
                        isPenetrateShield);
  }
}

void Tower::DestroyAllParts() {
  if (isDestroyed) return;
  isDestroyed = true;
  Global::StatisticController::Instance().SetLostCause(LostCause::TowerKilled);
  EventManager::towerDestroy();
  for (const Ref<TowerPart>& part : partsTower) part->HitValueCheck(10000, false);
  // What is left tumbles down, and the weapon with it.
  for (const Ref<Body>& body : GetAllBelow<Body>()) {
    body->SetKind(BodyKind::Dynamic);
    body->SetVelocity({Random::Shared().Range(-11.0f, 11.0f), Random::Shared().Range(0.0f, 9.0f)});
    body->SetSpin(Random::Shared().Range(-90.0f, 90.0f));
  }
  EffectManager::PlayCameraShakeEffect(1.2f, 30, 0);
  playerWeapon->TowerDestroyed();
  InfoGameplayController::instance->playerCharacters.clear();
}

}  // namespace Logic::Towers

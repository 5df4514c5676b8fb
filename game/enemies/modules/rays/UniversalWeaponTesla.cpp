/*
 * Watches for player shots and thrown ally weapons near a ball and knocks one away with a
 * lightning effect when charged. OnFrame first rules out a destroyed, frozen, uncharged or
 * otherwise idle weapon, then searches the two lists held by InfoGameplayController. A hit goes
 * through LightingEffect and then StartWeaponRecharge, whose routine sets weaponisRecharged again
 * after the wait. Ids of repelled shots go into a list on the level, which IsThreat consults.
 */
#include "game/enemies/modules/rays/UniversalWeaponTesla.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/rays/LightningRayController.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/player/tower/allies/AllyProjectile.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponTesla::OnEnabled() {
  // Cleared here because the weapon hears no events while disabled and may have missed the one
  // that continues the level.
  isGameEnded = false;
  EventManager::gameEnded.Add(this, &UniversalWeaponTesla::GameEnded);
  EventManager::continueLevel.Add(this, &UniversalWeaponTesla::GameContinued);
}

void UniversalWeaponTesla::OnDisabled() {
  EventManager::gameEnded.Remove(this, &UniversalWeaponTesla::GameEnded);
  EventManager::continueLevel.Remove(this, &UniversalWeaponTesla::GameContinued);
}

void UniversalWeaponTesla::OnFrame() {
  if (!baseController || CheckLauncherDestroyed() || IsWeaponOverSideScreen(teslaBall->object)) return;
  if (isDestroyed || isGameEnded || teslaBall->IsFrozen() || !weaponisRecharged) return;
  if (!isShootingWhenCharacterFrozen && IsAnyOperatorDancing()) return;
  // Neither check looks at the charge again, so one frame can repel a shot from each list.
  CheckDistanceToProjectile();
  CheckDistanceToAllyWeapons();
}

bool UniversalWeaponTesla::CheckLauncherDestroyed() {
  if (!teslaBall->IsDestroyed()) return false;
  // Once isDestroyed is set, later calls just report it and start no second escape.
  if (isDestroyed) return true;
  WeaponDestroyed();
  if (isCharacterDeathWhenDestroyed) StartRoutine(StartEscapeCharacter());
  return true;
}

void UniversalWeaponTesla::CheckDistanceToProjectile() {
  using Projectile::RepelSettings;
  InfoGameplayController& level = *InfoGameplayController::instance;
  auto found = std::ranges::find_if(level.playerProjectiles, [this](const auto& one) { return one && IsThreat(*one); });
  if (found == level.playerProjectiles.end()) return;
  Projectile::BaseProjectile& shot = **found;
  // A roll of 0.8 sends the shot off in a random side, a roll of 0.5 repels it with rotation; the
  // first happens about one time in four.
  shot.Repel(Random::Shared().Value() > 0.75f ? RepelSettings::RepelInRandomSide() : RepelSettings::RepelAndRotation());
  LightingEffect(shot.transform);
  shot.followTrajectory = false;
  // Remembers the shot, so that IsThreat passes it over while it is still in reach.
  level.playerProjectileId.push_back(shot.transform.Id());
  StartWeaponRecharge(false);
}

bool UniversalWeaponTesla::IsThreat(const Projectile::BaseProjectile& shot) const {
  if (shot.IsStuck || !shot.IsLaunched() || shot.GetLaunchedSide() == GameSide::AI) return false;
  if (shot.relatedDisabler && shot.relatedDisabler->ClearStarted()) return false;
  return IsInReach(shot.transform) &&
         std::ranges::count(InfoGameplayController::instance->playerProjectileId, shot.transform.Id()) == 0;
}

// Measured in the plane, without depth. The limit itself is outside: with a distance of 20, a
// target at 19.9 is in reach and one at 20 is not.
bool UniversalWeaponTesla::IsInReach(const Transform& target) const {
  return Distance(Vector2(target.Position()), Vector2(teslaBall->transform.Position())) < activeDistance;
}

void UniversalWeaponTesla::CheckDistanceToAllyWeapons() {
  for (auto thrown : InfoGameplayController::instance->towerAllyProjectiles) {
    if (!thrown || thrown->isProjectilePushOff || !IsInReach(thrown->transform)) continue;
    thrown->OnProjectileRepel();
    LightingEffect(thrown->transform);
    return StartWeaponRecharge(false);
  }
}

void UniversalWeaponTesla::LightingEffect(Transform& target) {
  SoundsManager::PlaySound("Tesla_Lightning");
  Ref<SceneObject> effect =
      EffectManager::GetEffect(EffectManager::EffectsType::LightningRay, transform.Position(), 0.1f, false);
  effect->transform.SetParent(transform);
  LightningRayController& ray = *effect->Get<LightningRayController>();
  ray.SetSides(teslaPos ? *teslaPos : teslaBall->transform, target, 0.2f);
  ray.SetMaxDistance(activeDistance);
}

void UniversalWeaponTesla::StartWeaponRecharge(bool isFast) {
  // A recharge under way is left to finish, so a second call neither restarts nor prolongs it.
  if (weaponRechargeRoutine) return;
  float seconds = StandardRechargeTime();
  BeginRecharge(CannonRecharge(seconds), seconds, isFast);
}

Routine UniversalWeaponTesla::CannonRecharge(float rechargeTime) {
  co_await Seconds(rechargeTime);
  weaponisRecharged = true;
  // Without this the check in StartWeaponRecharge would take the finished routine for a running
  // one and refuse the next recharge.
  weaponRechargeRoutine = {};
}

}  // namespace Logic::Weapon::UniversalWeapon

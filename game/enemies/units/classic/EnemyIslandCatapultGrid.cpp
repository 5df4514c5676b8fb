/*
 * Defends an island in one of two ways, chosen at each spawn by the catch type of the player's
 * weapon. With nets, OnFrame loads one out of sight, waits for a launched shot that can be caught,
 * turns the helm and throws. With lightning, it looks for player shots and then ally projectiles
 * within reach, strikes one and recharges. Both lightning checks draw on the same charge, kept in
 * isElectricRecharged. SpawnWeapon must run first, since it picks the mode and resets that charge.
 */
#include "game/enemies/units/classic/EnemyIslandCatapultGrid.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/motion/CharacterAnimation.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/rays/LightningRayController.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/player/tower/allies/AllyProjectile.h"
#include "game/projectiles/harpoons/BallistaHarpoonSimple.h"
#include "game/projectiles/shells/BertaSteel.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::CatapultGrid {

// The helm's turn and the net's throw both use this point, so that they agree.
static Vector2 MeetingPlace() { return InfoGameplayController::instance->CalculatePosition(0.5f); }

void EnemyIslandCatapultGrid::SpawnWeapon() {
  EnemyBallistaBase::SpawnWeapon();
  helm->SetActive(true);
  // OnDisabled kills the recharge timer that would have cleared isElectricRecharged, so a weapon
  // taken away while recharging has to be reset here.
  isElectricRecharged = hasStruckLast = false;
  Ref<WeaponData> currentWeaponData = InitController::UseBonusLevelOverridedSettings()
                                          ? InitController::instance->LoadBonusLevelData()->spawnedWeapon
                                          : WeaponDataLoader::instance->CurrentWeaponData();
  // Without weapon data it falls back to nets.
  SetupLightningParts(currentWeaponData && currentWeaponData->gridCatchType == GridCatcherType::Lightning);
}

void EnemyIslandCatapultGrid::SetupLightningParts(bool isElectric) {
  isElectricWeapon = isElectric;
  for (const Ref<SceneObject>& part : partsElectric) part->SetActive(isElectric);
  if (!isElectric) {
    // The fixed joint would hold the launcher still; released, it can turn on its hinge.
    if (Ref<FixedJoint> lock = ballistaLauncher->Get<FixedJoint>()) lock->SetEnabled(false);
    return;
  }
  SoundsManager::PlayLoop("Tesla_Fly", Id(), {.volume = 0.4f});
  Body& launcher = *ballistaLauncher->Get<Body>();
  // Great mass and drag keep the launcher all but still while it hovers with its coil.
  // WeaponDestroyed replaces these values so that it can fall.
  launcher.SetMass(1000);
  launcher.SetDrag(20000);
  launcher.SetSpinDrag(20000);
  electricParticles->Play();
}

void EnemyIslandCatapultGrid::OnFrame() {
  if (!WeaponController() || isDestroyed) return;
  // Turns the launcher's angle into a place in the operator's clip. With the default values, a
  // hinge angle of 141 gives 1.38 - 1 = 0.38, while a level launcher gives 1.38, which is clamped
  // to 1.
  float lift = -ballistaLauncher->Get<HingeJoint>()->Angle() / static_cast<float>(divisorToDecimal);
  characterAnim->SetAnimTime(std::clamp(levelerAnimationTime + lift, 0.0f, 1.0f));
  if (Time::scale == 0 || !IsWeaponActive() || !IsRecharged || !canShoot || IsFrozen()) return;
  if (weaponCharacters.front()->IsFrozen() || IsFirstOperatorDancing()) return;
  if (isElectricWeapon) {
    CheckDistanceToProjectile();
    return CheckDistanceToAllyWeapons();
  }
  if (!projectile) return LoadProjectileToCatapult();

  InfoGameplayController& level = *InfoGameplayController::instance;
  auto shot = level.projectile && level.isShoot ? level.projectile->Get<Projectile::BaseProjectile>() : nullptr;
  // The net stays loaded until a shot is in flight that allows itself to be caught.
  if (!shot || !shot->IsCanCatchInGrid) return;
  offsetShoot = Random::Shared().Range(offsetShootMin, offsetShootMax);
  SetHelmRotationToProjectile();
  Shoot();
}

void EnemyIslandCatapultGrid::LoadProjectileToCatapult() {
  projectile = BorrowProjectileFromPool(ProjectileType::None);
  if (!projectile) return;
  projectile->SpawnProjectileAtCatapult(GameSide(), projectilePosition, projectileScaleFactor);
  projectile->object.SetActive(false);
}

void EnemyIslandCatapultGrid::SetHelmRotationToProjectile() {
  // rotationZ keeps the turn before clamping, because Shoot decides by it whether the target can
  // be reached at all.
  rotationZ = DeltaAngle(levelerRotationHelm, (MeetingPlace() - Vector2(helm->transform.Position())).Angle());
  float reached = std::clamp(rotationZ, rotationHelmMin, rotationHelmMax);
  helmTurn.Kill();
  // The random offset is applied only when the helm isn't at its limit. With the default limits, a
  // turn of 20 and an offset of 5 go to 15, while a turn of 35 stops at 30.
  helmTurn = RotateTo(helm->transform, reached == rotationZ ? reached - offsetShoot : reached, speedHelmRotation);
}

void EnemyIslandCatapultGrid::Shoot() {
  // Wider than the helm's default limits: at 35 the helm stops at 30 but the net still flies.
  // Beyond these bounds nothing is thrown and the net stays loaded.
  if (rotationZ < -50 || rotationZ > 38) return;
  if (Ref<Projectile::BaseProjectile> net = std::exchange(projectile, nullptr)) {
    net->object.SetActive(true);
    for (const auto& man : weaponCharacters) man->WeaponShooted();
    InitializeProjectile(net);
    // The net's own position is shifted by the offset and stretched before it is subtracted. With
    // the meeting place at (0, 0), the net at (20, 10) and an offset of 2, the push is -(18, 8) *
    // 1.15 = (-20.7, -9.2).
    net->Shoot(MeetingPlace() - (Vector2(net->transform.Position()) - Vector2(offsetShoot, offsetShoot)) * 1.15f, true);
  }
  SoundsManager::PlaySound("EnemyCatapultGrid_Shoot");
  EnemyBallistaBase::Shoot();
}

void EnemyIslandCatapultGrid::CheckDistanceToProjectile() {
  using Projectile::RepelSettings;
  InfoGameplayController& level = *InfoGameplayController::instance;
  auto found = std::ranges::find_if(level.playerProjectiles, [this](const auto& one) { return one && IsThreat(*one); });
  if (found == level.playerProjectiles.end()) return;
  Projectile::BaseProjectile& shot = **found;
  // Noted before the decision, so that each shot is judged once, whether it is struck or let
  // through.
  level.playerProjectileId.push_back(shot.transform.Id());
  // Who takes longer over each shot than the coil to recharge would never hit it.
  hasStruckLast = !isElectricRecharged && !hasStruckLast;
  if (!hasStruckLast) return;

  bool isHarpoon = dynamic_cast<Projectile::BallistaHarpoonSimple*>(&shot);
  LightingEffect(isHarpoon && shot.transform.ChildCount() > 0 ? *shot.transform.Child(0) : shot.transform);
  if (auto* shell = dynamic_cast<Projectile::BertaSteel*>(&shot)) shell->UnscrewChildEffect();
  RepelSettings aside = isHarpoon ? RepelSettings::RepelAndRotation() : RepelSettings::RepelInRandomSide();
  aside.changeLaunchgedSize = false;  // else a few of these fell a tower with its own saws
  shot.Repel(aside);
  OnStartElectricReloading();
  shot.followTrajectory = false;
}

bool EnemyIslandCatapultGrid::IsThreat(const Projectile::BaseProjectile& shot) const {
  if (shot.IsStuck || !shot.IsLaunched() || (shot.relatedDisabler && shot.relatedDisabler->ClearStarted()))
    return false;
  constexpr float reach = 16;  // an island marks a shot as spent from 9 to 14 steps before its middle
  return std::ranges::count(InfoGameplayController::instance->playerProjectileId, shot.transform.Id()) == 0 &&
         Distance(Vector2(shot.transform.Position()), Vector2(transform.Position())) < reach;
}

void EnemyIslandCatapultGrid::CheckDistanceToAllyWeapons() {
  // If CheckDistanceToProjectile has just struck in this frame, the charge is already spent and
  // the allies' projectiles are left alone. They don't take part in the alternation of
  // hasStruckLast.
  if (isElectricRecharged) return;
  for (auto thrown : InfoGameplayController::instance->towerAllyProjectiles) {
    if (!thrown || thrown->isProjectilePushOff || Distance(thrown->transform.Position(), transform.Position()) > 20)
      continue;
    thrown->OnProjectileRepel();
    LightingEffect(thrown->transform);
    return OnStartElectricReloading();
  }
}

void EnemyIslandCatapultGrid::LightingEffect(Transform& posProjectile) {
  SoundsManager::PlaySound("Tesla_Lightning");
  auto ray = EffectManager::GetEffect(EffectManager::EffectsType::LightningRay, transform.Position(), 0.3f, false);
  // As a child of the island, the ray moves along with it.
  ray->transform.SetParent(transform);
  ray->Get<LightningRayController>()->SetSides(partsElectric.front()->transform, posProjectile, 0.2f);
}

void EnemyIslandCatapultGrid::OnStartElectricReloading() {
  isElectricRecharged = true;
  electricParticles->Stop();
  tweenRechargeDelay = CallAfter(rechargedElectricTime, Clock::Real, this, [this] { OnElectricReloaded(); });
}

void EnemyIslandCatapultGrid::OnElectricReloaded() {
  isElectricRecharged = false;
  electricParticles->Play();
}

void EnemyIslandCatapultGrid::WeaponDestroyed() {
  EnemyBallistaBase::WeaponDestroyed();
  // A man who is already fleeing must not be sent off a second time.
  if (Character::CharacterBase& man = *weaponCharacters.front(); !man.IsCharacterEscaping()) man.EscapingProcess();
  helmTurn.Kill();
  Body& launcher = *ballistaLauncher->Get<Body>();
  launcher.SetGravityScale(3.5f);
  launcher.SetMass(10);
  launcher.SetSpinDrag(0.05f);
  launcher.SetDrag(0);
  StopHumming();
}

void EnemyIslandCatapultGrid::OnDisabled() {
  EnemyBallistaBase::OnDisabled();
  tweenRechargeDelay.Kill();
  StopHumming();
}

// The hum is a loop that goes on until it is stopped, so destruction, disabling and removal all
// come through here.
void EnemyIslandCatapultGrid::StopHumming() { SoundsManager::StopSound("Tesla_Fly", Id()); }

}  // namespace Logic::Weapon::CatapultGrid

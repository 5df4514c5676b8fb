/*
 * Runs the life of a flying sleigh, from copying its paths to clearing up after it. SpawnWeapon
 * puts it back to its start and, a moment later, starts the movement and the routine that throws
 * presents. Frost on the engine or on a harnessed deer pauses it, and PartDestroyed releases deer
 * or leads to WeaponDestroyed. Movement has two modes, path and roaming, told apart by
 * isLikeBirdMoving. The delayed start and the delayed blast share delayedStep, so EndFlight must
 * cancel the one before the other is set.
 */
#include "game/enemies/bosses/santa/SantaBoss.h"

#include "game/characters/operators/eased/SantaCharacter.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/santa/SantaDeerRocket.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/level/LevelLogic.h"
#include "game/level/bonuses/SantaPresent.h"
#include "game/level/controllers/LevelPresentsControll.h"
#include "game/level/objects/Explosive.h"
#include "game/level/paths/SantaPath.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon {

void SantaBoss::OnCreated() {
  for (const Ref<SceneObject>& plan : PathesOrder) {
    // A plan listed twice shares one copy: the order A, B, A gives two paths.
    Ref<Additional::SantaPath>& path = createdPathes[plan->Name()];
    if (!path) path = Copy(plan)->Get<Additional::SantaPath>();
    if (path->Points.empty()) path->RefillPoints();
  }
  spawnUnitControl = GetBelow<UniversalWeapon::UniversalWeaponSpawnUnit>();
}

void SantaBoss::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                 ::WeaponController& controller) {
  if (Ref<Global::LevelLogic> level = InfoGameplayController::instance->levelLogic) {
    presentsControl = level->presentsControl;
    presentsControl->InitializePresents(projectileControl);
  }
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  basePartOffset = weaponParts.front()->transform.LocalPosition().y;
  for (const Ref<WeaponPart>& part : weaponParts) {
    startingWeaponPartsPos.push_back(part->transform.LocalPosition());
    startingWeaponPartsRot.push_back(part->transform.LocalRotation());
  }
  flyOnGridController = Pathfind::FlyOnGridController::FitTo(object, unitSize, flyingLikeBirdSpeed);
  for (const auto& deer : rocketDeers) deer->Initialize();
  explosive->InitExplosive(nullptr, ::GameSide::AI);
}

void SantaBoss::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  object.SetActive(false);
  explosive->ResetExplosion();
  pathOrder = 0;
  // The old slowing must go first, or it would go on writing over the multiplier set below.
  slowing.Kill();
  speedMultiplier = 1;
  isLikeBirdMoving = false;
  // This drops a blast still pending from the last life, which would otherwise hit the new one.
  delayedStep.Kill();
  delayedStep = CallAfter(0.1f, Clock::Real, this, [this] {
    StartMoving();
    if (object.IsActive()) StartRoutine(DropPresents());
  });
  for (const auto& deer : rocketDeers) deer->ResetRocket();
  EngineParticleStatus(true);
}

Routine SantaBoss::DropPresents() {
  auto isFrozenStiff = [this] { return dropPesentsCharacter->IsFrozen(); };
  while (!dropPesentsCharacter->IsKilled()) {
    co_await While(isFrozenStiff);
    co_await Until([this] { return IsThrowerInWindow(); });
    // The thrower may have been frozen while the wait for the window went on, so the frost is
    // asked about again, and once more after the pause.
    co_await While(isFrozenStiff);
    const std::vector<float>& pause =
        isLikeBirdMoving ? dropPresentsMovingLikeBirdRechargeTime : dropPresentsRechargeTime;
    // By default a pause is 0.2 to 1.5 seconds on a path and 2 to 3 while roaming. Each list needs
    // two entries, as at() throws otherwise.
    co_await Seconds(Random::Shared().Range(pause.at(0), pause.at(1)));
    co_await While(isFrozenStiff);
    if (!dropPesentsCharacter->IsKilled()) DropPresent();
  }
}

bool SantaBoss::IsThrowerInWindow() const {
  InfoGameplayController& view = *InfoGameplayController::instance;
  Vector2 place = dropPesentsCharacter->transform.Position();
  // For a view from -40 to 40 and the default offsets, x must be above -20 and at most 35.
  return place.x <= view.HorizontalExtendRight() - offsetFromRightSideToDropPresent &&
         place.x > view.HorizontalExtendLeft() + offsetFromLeftSideToDropPresent && place.y < view.VerticalExtend();
}

void SantaBoss::DropPresent() {
  // The sleigh may have flown out of the window during the pause, so its place is checked once
  // more. The trigger starts the animation; the present itself comes from ThrowPresent.
  if (IsThrowerInWindow()) dropPesentsCharacter->AnimatorController()->Trigger("Throw");
}

void SantaBoss::ThrowPresent() {
  if (!presentsControl) return;  // outside a level
  Ref<Additional::SantaPresent> present = presentsControl->BorrowPresent();
  if (!present) return Dev::Logger::LogError("(!) SantaPresent is not found");
  present->universalWeaponSpawnUnit = spawnUnitControl;
  present->Spawn(dropPesentsCharacter->transform.Position());
}

void SantaBoss::OnProjectileSpawnedAtLauncher(UniversalWeaponBase&, Ref<Projectile::BaseProjectile> projectile,
                                              ProjectileType type) {
  auto* rocket = dynamic_cast<Projectile::SelfDirectedRocketProjectile*>(projectile.Get());
  if (!rocket || type != ProjectileType::SmallSelfDirectedRocket) return;
  rocket->GetBelow<SpriteRenderer>(Inactive::Include)->sortingLayer = "Effects";
  rocket->delayToFlyInPlayer = delayToFlyInPlayerSelfDirectedRocket;
}

void SantaBoss::PartDestroyed(bool isCritical) {
  UnpauseMoving();
  // A critical hit frees all harnessed deer, otherwise just those whose broken parts call for it.
  // The release comes 0.05 seconds later, so the harness is checked again in case the deer has
  // left by then.
  for (const Ref<Projectile::SantaDeerRocket>& deer : rocketDeers)
    if (deer && deer->IsHarnessed() && (isCritical || deer->IsAnyPartDestroyedForFlyToTower()))
      CallAfter(0.05f, Clock::Game, this, [this, deer] {
        if (deer && deer->IsHarnessed()) ReleaseDeer(*deer);
      });
  if (!isDestroyed && (isCritical || CheckAllWeaponsDestroyed())) {
    SwitchOffModules();
    WeaponDestroyed();
  }
  SimpleWeaponGeneric::PartDestroyed(isCritical);
}

void SantaBoss::ReleaseDeer(Projectile::SantaDeerRocket& deer) {
  if (deer.weaponPart->IsFrozen()) deer.SetFrozen();
  deer.StartFlying();
  // Two deer freed shortly after each other would otherwise have two tweens writing
  // speedMultiplier. The new one starts from the present value, say 0.8, and goes on to 0.5.
  slowing.Kill();
  slowing = TweenValue(speedMultiplier, 0.5f, 1.5f, [this](float value) { speedMultiplier = value; }).Owner(this);
  EngineParticleStatus(false);
  // One that was frozen held the sleigh; gone with it is what would have told of its thaw.
  UnpauseMoving();
  StartFlyingSound();
}

void SantaBoss::SwitchOffModules() {
  for (const Ref<UniversalWeaponBase>& module : listOfWeapons) module->StopWeaponRoutines();
}

bool SantaBoss::IsAnyMovingPartFrozen() const {
  return partEngine->IsFrozen() || std::ranges::any_of(rocketDeers, [](const auto& deer) {
           return deer->IsHarnessed() && deer->weaponPart->IsFrozen();
         });
}

// One that is on its way to the tower pulls no more.
bool SantaBoss::IsAllDeersDestroyed() const {
  return std::ranges::none_of(rocketDeers, [](const auto& deer) { return deer->IsHarnessed(); });
}

void SantaBoss::OnPartFrozen(WeaponPart& part) {
  // A deer on its way to the tower is frozen by itself; it is no longer harnessed, so it does not
  // hold the sleigh.
  for (const auto& deer : rocketDeers)
    if (deer->isFlyToTower && &deer->object == &part.object) deer->SetFrozen();
  if (IsAnyMovingPartFrozen()) {
    PauseMoving();
    StopFlyingSound();
  }
  SimpleWeaponGeneric::OnPartFrozen(part);
}

void SantaBoss::OnPartUnFrozen(WeaponPart& part) {
  UnpauseMoving();
  StartFlyingSound();
  SimpleWeaponGeneric::OnPartUnFrozen(part);
}

void SantaBoss::OnMovingPartFrozen() {
  // While roaming the grid controller moves the sleigh and has to be told of the frost.
  if (isLikeBirdMoving) flyOnGridController->OnWeaponFreezed();
  StopFlyingSound();
}

void SantaBoss::OnMovingPartUnFrozen() {
  if (!isLikeBirdMoving) return StartFlyingSound();
  flyOnGridController->OnWeaponUnFreezed();
  flyOnGridController->RestoreMoving();
}

void SantaBoss::WeaponDestroyed() {
  if (isDestroyed) return;
  SimpleWeaponGeneric::WeaponDestroyed();
  // EndFlight kills delayedStep, so it has to come before the blast is stored there.
  EndFlight();
  delayedStep = CallAfter(1.1f, Clock::Game, this, [this] {
    // A sleigh that is already destroyed sets off no explosion, but the other parts still go.
    if (!weaponParts.front()->IsDestroyed()) DetonateExplosive(false);
    DestroyAllWeaponPart();
  });
  BossEnd::CountKill(*this, AchievementType::BossSantaKill);
}

void SantaBoss::EndFlight() {
  if (isLikeBirdMoving) {
    flyOnGridController->DisableFly();
    flyOnGridController->OnWeaponDestroyed();
  }
  movingTween.Kill();
  delayedStep.Kill();
  isPathMoving = isLikeBirdMoving = false;
  StopFlyingSound();
  BossMusic::Stop();
}

void SantaBoss::DetonateExplosive(bool towerTouched) {
  explosive->Explode(towerTouched, WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()), -1);
}

void SantaBoss::OnDestroyed() {
  for (const auto& deer : rocketDeers) {
    if (!deer) continue;
    Ref<SceneObject> body = deer->object;
    // The body owns the timer because the boss itself is going away. An active deer gets 3 seconds
    // more, an inactive one none.
    CallAfter(body->IsActive() ? 3.0f : 0.0f, Clock::Game, body, [body] { Destroy(body); });
  }
  // The paths are copies made in OnCreated, so they are removed here along with the boss.
  for (const auto& [name, path] : createdPathes)
    if (path) Destroy(Ref<SceneObject>(path->object));
  StopFlyingSound();
}

}  // namespace Logic::Weapon

/*
 * Looses a volley of arrows once the operator has laid them in and the arms are drawn. OnFrame
 * loads, aims and triggers; WeaponShoot does not shoot by itself but starts QueueShooting, which
 * waits for the operator's arrow events, the arms and any thaw before it calls FireVolley and
 * Relax. isCanShoot links the events to that routine, while index walks the launch positions and
 * arrowsIndex the visible arrows. Relax has to follow the volley, as it clears the flags and
 * starts the next recharge.
 */
#include "game/characters/operators/CharacterCrossbow.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/extensions/Joint2DExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/modules/Covers.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon::UniversalWeapon {

// Its operator lays in arrow after arrow; then it draws its two arms and looses them all at once.
class UniversalWeaponCrossbow : public UniversalWeaponCannon {
 public:
  bool isLauncherParentRotation = false;        // it turns twice as fast
  std::vector<Ref<Transform>> porjectilesPos;   // an arrow leaves from each
  Ref<HingeJoint> topCrossbow, bottomCrossbow;  // drawn, the bottom arm is at its lower limit
  std::vector<Ref<SceneObject>> arrows;         // those that are seen lying on it
  Ref<Animator> arrowsBox;
  float rechargeAnimSpeed = 1;
  FIELDS(UniversalWeaponCrossbow, UniversalWeaponCannon, isLauncherParentRotation, porjectilesPos, topCrossbow,
         bottomCrossbow, arrows, arrowsBox, rechargeAnimSpeed)

  bool isShooting = false;

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void LoadProjectileToWeapon() override;
  void WeaponShoot() override;
  void WeaponDestroyed() override;
  void OnFrame() override;

 private:
  bool MayWork();
  Routine QueueShooting();
  void OnSetArrowEventHandler(Character::CharacterBase&);
  void OnSetArrowBoxEventHandler(Character::CharacterBase&);
  void FireVolley();
  void Relax();
  void DeactivateArrow() const;
  void DriveArms(float topSpeed) const;
  void PlayOnOperator(std::string_view state, float speed) const;

  size_t index = 0, arrowsIndex = 0;
  bool isCanShoot = false;
  RoutineHandle shootingRoutine;
};

void UniversalWeaponCrossbow::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                               Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  for (const auto& character : weaponCharacters) {
    auto* loader = dynamic_cast<Character::CharacterCrossbow*>(character.Get());
    if (!loader) continue;
    // Operators of this kind report their arrows through these events; without one, isCanShoot
    // stays false and the volley waits.
    loader->OnSetArrowEvent.Add(this, &Self::OnSetArrowEventHandler);
    loader->OnSetArrowBoxEvent.Add(this, &Self::OnSetArrowBoxEventHandler);
  }
}

// Its last life may have ended with the arms drawn.
void UniversalWeaponCrossbow::Reset() {
  UniversalWeaponCannon::Reset();
  isShooting = shootWithoutRotation = false;
  DriveArms(-1000);
}

void UniversalWeaponCrossbow::OnFrame() {
  if (!MayWork()) return;
  if (isRecalculateAngleAlweys) RecalculateAngles();
  if (!IsLauncherBelowTopAndLeftOfEdge()) {
    // Out of position the aim is dropped, so it is worked out anew once the launcher is back.
    weaponAimingStarted = false;
  } else if (!weaponisRecharged) {
    PreloadProjectileLogic();
  } else if (!loadedProjectile) {
    LoadProjectileToWeapon();
  } else if (!std::exchange(weaponAimingStarted, true)) {
    // Reached once per aim: the exchange has just set the flag, and later frames go on to turn or
    // shoot.
    RecalculateAnglesIf(isRecalculateAnglesBeforeShoot);
    DrawAim();
  } else if (CheckCannonRotation() || shootWithoutRotation) {
    isShooting = false;
    CannonShootTime();
  } else {
    TurnLauncherBy(isLauncherParentRotation ? 2 * rotationSpeed : rotationSpeed);
  }
}

bool UniversalWeaponCrossbow::MayWork() {
  // baseController is tested first because the same line calls through it.
  if (!baseController || isDestroyed || baseController->IsGameEnded() || CheckLauncherDestroyed()) return false;
  if (IsWeaponOverSideScreen(*launcher) || !weaponIsActive || IsStoppedByCrewDeath() || IsLauncherFrozen())
    return false;
  return !IsStoppedByOperators();
}

void UniversalWeaponCrossbow::LoadProjectileToWeapon() {
  if (isDestroyed) return;
  const ProjectileSettings& settings = projectileSettings;
  projectileSpawnPosition = porjectilesPos.at(index);
  loadedProjectile = projectileControll->GetSpecialProjectileFromAiPool(weaponName, settings.type);
  // If the pool gives no arrow, loadedProjectile stays null; the controller is told all the same,
  // and OnFrame tries again on a later frame.
  if (ProjectileRef arrow = loadedProjectile) {
    arrow->SpawnProjectileAtCatapult(GameSide::AI, projectileSpawnPosition, settings.scaleFactor);
    arrow->object.SetActive(settings.isPreload);
    OverrideProjectileData(*arrow);
    if (settings.isPreload) arrow->transform.SetLocalAngles({0, 0, settings.preloadRotationOffset});
  }
  baseController->OnProjectileSpawnedAtLauncher(*this, loadedProjectile, settings.type);
}

void UniversalWeaponCrossbow::WeaponShoot() {
  // Ignored while a volley is being shot. Otherwise a routine that still waits is replaced, so no
  // two run side by side.
  if (isShooting) return;
  shootingRoutine.Stop();
  shootingRoutine = StartRoutine(QueueShooting());
}

Routine UniversalWeaponCrossbow::QueueShooting() {
  PlayOnOperator("Recharge", rechargeAnimSpeed);
  co_await Until([this] { return isCanShoot; });
  co_await While([this] { return IsLauncherFrozen(); });
  DriveArms(100);
  launcher->Get<Animator>()->Play("Pull");
  Ref<WeaponPart> top = topCrossbow->Get<WeaponPart>(), bottom = bottomCrossbow->Get<WeaponPart>();
  // The bottom arm alone is watched, as DriveArms drives both at the same speed in opposite
  // directions. A destroyed arm can no longer reach its limit, so that ends the wait too. The span
  // points to a local, which lives in the coroutine's frame and so outlasts the wait.
  co_await Covers::UntilSwung(std::span(&bottom, 1), [this, bottom] {
    return bottom->IsDestroyed() || bottomCrossbow->AtLimit() == LimitState::Lower;
  });
  // A freeze of the launcher or of either arm at full draw holds the volley back until all three
  // are thawed.
  co_await While([this, top, bottom] { return IsLauncherFrozen() || top->IsFrozen() || bottom->IsFrozen(); });
  FireVolley();
  Relax();
}

void UniversalWeaponCrossbow::OnSetArrowEventHandler(Character::CharacterBase&) {
  // With three arrows, the third event brings arrowsIndex to 3 and the line below sets isCanShoot;
  // further events change nothing until Relax starts the count again.
  if (arrowsIndex < arrows.size()) arrows[arrowsIndex++]->SetActive(true);
  isCanShoot = arrowsIndex == arrows.size();
}

void UniversalWeaponCrossbow::OnSetArrowBoxEventHandler(Character::CharacterBase&) { arrowsBox->Play("Fill"); }

// A launcher that breaks or freezes ends the volley early; index then stays where it stopped, and
// the next volley goes on from there.
void UniversalWeaponCrossbow::FireVolley() {
  for (size_t left = porjectilesPos.size(); left > 0; left--) {
    if (launcherPart->IsDestroyed() || IsLauncherFrozen()) return;
    if (!loadedProjectile) LoadProjectileToWeapon();
    // Called on the cannon by name, as this class's own WeaponShoot would start the routine again
    // or return at once.
    UniversalWeaponCannon::WeaponShoot();
    shootWithoutRotation = isShooting = true;
    PlayShotSound();
    // With three positions the volley uses 0, 1 and 2, and the remainder brings index back to 0.
    index = (index + 1) % porjectilesPos.size();
  }
}

void UniversalWeaponCrossbow::Relax() {
  PlayOnOperator("Aiming", 1);
  launcher->Get<Animator>()->Play("None");
  // Hiding the arrows and setting arrowsIndex to 0 belong together, so that the next events show
  // them from the first one on.
  DeactivateArrow();
  arrowsIndex = 0;
  isCanShoot = isShooting = shootWithoutRotation = false;
  StartWeaponRecharge(false);
  DriveArms(-1000);
}

void UniversalWeaponCrossbow::DeactivateArrow() const {
  for (const Ref<SceneObject>& arrow : arrows) arrow->SetActive(false);
}

// The arms are mirrored, so the bottom one gets the opposite speed: 100 draws them with 100 above
// and -100 below, and -1000 sends them back ten times as fast.
void UniversalWeaponCrossbow::DriveArms(float topSpeed) const {
  MotorWith(*topCrossbow, {topSpeed, 10000});
  MotorWith(*bottomCrossbow, {-topSpeed, 10000});
}

void UniversalWeaponCrossbow::PlayOnOperator(std::string_view state, float speed) const {
  Ref<Animator> animator = FirstOperatorAnimator();
  // A missing animator or state is passed over, and the caller carries on without the animation.
  if (!animator || !animator->HasState(state)) return;  // he dances
  animator->Set("Speed", speed);
  animator->Play(state);
}

void UniversalWeaponCrossbow::WeaponDestroyed() {
  UniversalWeaponCannon::WeaponDestroyed();
  // Keeps a wreck from loosing the volley it was still drawing.
  shootingRoutine.Stop();
}

}  // namespace Logic::Weapon::UniversalWeapon

/*
 * Runs the shots of an archer on the tower, along with his freezing, repair, death and victory
 * dance. A shot passes twice through FindAngleAndPower and Rotate: first to aim and draw, then,
 * once LaunchingArrow has set shooted, to bring the arms back to level. That flag decides which
 * way the arm is turned and what Rotate does at its end. The next round begins when
 * PrepareNextShoot is called again. Freezing holds the movement between frames, while StopShooting
 * bars further movements until StartShooting or Repair.
 */
#include "game/characters/CharacterPart.h"
#include "game/characters/aiming/BowRig.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/damage/IHasCooldownMultipliers.h"
#include "game/combat/frost/FrozenCharacterPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/player/tower/weapons/ITowerWeaponController.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"

namespace Logic::Character {

class CharacterBase;

// The archer in a slot of the player's tower. He picks an enemy by chance and shoots to the right; slow motion does not
// slow him.
class EnemyAimingT : public Component,
                     public Towers::ITowerWeaponController,
                     public IHasCooldownMultipliers,
                     public BowRig {
 public:
  Ref<CharacterBase> characterControl;  // may be nobody
  Ref<SceneObject> arrow;               // the one that is seen on the string
  FIELDS(EnemyAimingT, Component, characterControl, R_arm, L_arm, R_arm_part, L_arm_part, head, bow, bow_point,
         R_arm_spr_rnd, bowstring, arrow, minShotDelay, maxShotDelay)

  Ref<Towers::TowerWeapon> GetTowerWeapon() const override { return towerControl; }
  Ref<SceneObject> GetSceneObject() const override { return object; }
  void InitializeControl(Towers::TowerWeapon& towerWeapon) override;
  void PrepareNextShoot() override;
  void StopShooting() override;
  // Sets just the flag that Repair and VictoryAnim read; IsOut asks the character and the tower
  // weapon instead.
  void Kill() override { isKilled = true; }
  void OnPartFrozen(Towers::TowerWeaponPart& part, float duration) override;
  void Repair() override;
  ExtraValuesCollection* CooldownMultipliers() override { return &cooldownMultipliers; }

  void StartShooting() { isCanShooting = true; }
  void SetFrozen(float duration);
  void VictoryAnim();
  void KillEnemy();
  void PauseGame() { Time::scale = 0.2f; }
  OPERATIONS(Component, StartShooting, KillEnemy, PauseGame)

 private:
  bool IsOut() const;
  void AimAfter(float least, float most);
  void FindAngleAndPower();
  static std::optional<Vector2> PickEnemyTarget();
  Routine Rotate();
  void MirrorArm(bool mirrored);
  void RotateHandsAndBow(float bowAngle, float draw);
  void LaunchingArrow();
  float GetPowerOffset() const;
  void FindForce();
  Routine StayFrozen(float duration);
  void Thaw();
  void PrepareVictoryAnim();

  Ref<Towers::TowerWeapon> towerControl;
  Ref<Animator> animatorController;
  // The ice laid over his parts; Thaw releases it and empties the list.
  std::vector<Ref<FrozenCharacterPart>> frozenParts;
  // Above 1 he waits longer and his animator runs slower; below 1 both are quicker.
  ExtraValuesCollection cooldownMultipliers;
  // The first three are the successive steps of one shot, and PrepareNextShoot stops them
  // together. The last counts down the frost and is left alone there.
  RoutineHandle aiming, rotating, launching, freeze;
  bool isFrozen = false, isKilled = false;
  bool isCanShooting = true;
  // Must match the real state of R_arm, because MirrorArm flips relative to it.
  bool isArmMirrored = false;
};

void EnemyAimingT::InitializeControl(Towers::TowerWeapon& towerWeapon) {
  cooldownMultipliers.Clear();
  towerControl = towerWeapon;
  ResetShhoting();
  bowStringPositions = {{-0.4f, 1.38f, 0}, {-0.4f, 0.1f, 0}, {-0.4f, -1.38f, 0}};
  // RotateHandsAndBow writes to the middle point by its index, so all three must exist before the
  // first draw.
  bowstring->points.resize(3);
  bowstring->order = -30010;
  animatorController = Get<Animator>();
  isKilled = false;
}

// A missing character or tower weapon doesn't count as killed.
bool EnemyAimingT::IsOut() const {
  return (characterControl && characterControl->IsKilled()) || (towerControl && towerControl->IsKilled());
}

// One clip may lead into another that calls it too. Two shots at once would leave his arms turned the wrong way.
void EnemyAimingT::PrepareNextShoot() {
  if (IsOut()) return;
  for (RoutineHandle* step : {&aiming, &rotating, &launching}) step->Stop();
  shooted = false;
  // This draw is not waited for: it only sets the scatter in GetPowerOffset. The real wait is
  // below, where a multiplier of 0.5 gives between 0.325 and 0.65.
  time_between_shots = Random::Shared().Range(minShotDelay, maxShotDelay);  // he who is hurried aims no worse
  float hurry = cooldownMultipliers.Multiplier();
  AimAfter(0.65f * hurry, 1.3f * hurry);
}

// Multiplying by the time scale cancels slow motion: a draw of 1 at scale 0.2 becomes 0.2 of game
// time, which is one second on the clock. The scale is read once, when the wait begins.
void EnemyAimingT::AimAfter(float least, float most) {
  aiming = InvokeDelayed(this, Random::Shared().Range(least, most) * Time::scale, [this] { FindAngleAndPower(); });
}

// After a shot it is called once more, to bring the arms back.
void EnemyAimingT::FindAngleAndPower() {
  if (IsOut()) return;
  // With nobody to shoot at he looks again shortly; this also puts off the return of his arms
  // after a shot.
  if (InfoGameplayController::instance->enemys.empty()) return AimAfter(0.325f, 0.65f);
  Reset_R_arm_part();
  if (shooted) {
    // The way back starts from the angle of the shot and ends at level.
    previousAngle = std::exchange(angle, 0);
  } else {
    previousAngle = angle;
    std::optional<Vector2> target = PickEnemyTarget();
    if (!target) return AimAfter(0.325f, 0.625f);
    SetLine(transform.Position(), *target);
    // The sign is turned because he shoots to the right, where a positive angle is an elevation. A
    // target 20 degrees below gives an angle between 5 and 25, and a level one gives exactly 25.
    angle = -DrawAngle(-25);
    Solve(SquaredFlightTime());
    power = std::min(power, 54.0f);
    // Replaces the draw that Solve has set: it is negative here, as his arm is mirrored, and goes
    // no further than -6. A power of 16 gives about -2.67, and the capped 54 gives -6.
    distance = std::max(-std::fabs(power / 6), -6.0f);
  }
  startTime = Time::game;
  rotating = StartRoutine(Rotate());
}

// Needs a list of enemies that isn't empty, which the caller has checked. One random member of a
// random enemy's crew is tried; if he is killed or there is none, the first part of the weapon
// serves instead. With that destroyed too there is no target, and the caller tries again later.
std::optional<Vector2> EnemyAimingT::PickEnemyTarget() {
  auto any = [](const auto& list) { return list[Random::Shared().Range(0, static_cast<int>(list.size()))]; };
  Ref<EnemyWeaponController> enemy = any(InfoGameplayController::instance->enemys);
  auto* crew = enemy ? dynamic_cast<ICharacterInWeapon*>(enemy->weapon.Get()) : nullptr;
  if (!crew) return {};
  Ref<CharacterBase> member = crew->GetAllCharacters().empty() ? nullptr : any(crew->GetAllCharacters());
  if (member && !member->IsKilled()) return Vector2(member->partList.at(0)->transform.Position()) + Vector2{2, 0};
  const std::vector<Ref<WeaponPart>>& parts = enemy->weapon->weaponParts;
  if (parts.empty() || parts.front()->IsDestroyed()) return {};
  return Vector2(parts.front()->transform.Position()) + Vector2{2.5f, 0};
}

Routine EnemyAimingT::Rotate() {
  if (IsOut() || !isCanShooting) co_return;
  co_await Until([] { return InputManager::instance->IsInputActive(); });
  MirrorArm(!shooted);
  for (float time = 0; time <= 1;) {
    // Progress is read from the clock, not added up, so it also advances during the waits for
    // input and for the thaw. At a pace of 1 the movement takes about 0.3 seconds. The pass that
    // exceeds 1 is clamped, which puts the arms exactly at their end.
    time = static_cast<float>(Time::game - startTime) * 3.375f * SlowMotion::Pace();
    RotateHandsAndBow(previousAngle + (angle - previousAngle) * Clamp01(time), distance * Clamp01(time));
    co_await NextFrame();
    co_await While([this] { return isFrozen; });
  }
  // After drawing, the routine ends here, and LaunchingArrow starts a second Rotate for the way
  // back. Only that one reaches the reports below.
  if (!shooted) {
    launching = InvokeDelayed(this, 0.13f * Time::scale, [this] { LaunchingArrow(); });
    co_return;
  }
  if (characterControl) characterControl->WeaponShooted();
  towerControl->WeaponShooted();
  // A multiplier of 0.5 doubles the speed.
  if (animatorController) animatorController->speed = 1 / cooldownMultipliers.Multiplier();  // of drawing a new arrow
}

// To draw, it is turned round and mirrored back: his forearm then slides the other way.
void EnemyAimingT::MirrorArm(bool mirrored) {
  // A repeated call with the same value must change nothing, or it would undo the flip.
  if (std::exchange(isArmMirrored, mirrored) == mirrored) return;
  R_arm->SetLocalScale(R_arm->LocalScale() * -1);
  R_arm->SetAngle(R_arm->Angle() + 180);
}

void EnemyAimingT::RotateHandsAndBow(float bowAngle, float draw) {
  if (IsOut()) return;
  float lead = BowArmLead(bowAngle);
  TurnHead(bowAngle);
  // The two angles lie 180 degrees apart to match MirrorArm: at 25 degrees the arm stands at -65
  // while drawing and at 115 afterwards.
  R_arm->SetAngle(bowAngle + (shooted ? 90 : -90));
  L_arm->SetAngle(lead + 90 + bowAngle);
  // On the way back the forearm, bow and string keep the pose they already have.
  if (shooted) return;
  offset = ForearmRestHeight();
  // The draw is negative, so the forearm moves up: -3 adds 0.5 to its height and pulls the middle
  // of the string from -0.4 to -0.9. Above 0.029 the forearm is hidden.
  R_arm_part->SetLocalPosition({0, offset - draw / 6, 0});
  R_arm_spr_rnd->SetEnabled(offset - draw / 6 <= 0.029f);
  bow->SetLocalAngle(lead - 98);
  bowstring->points[1] = {draw / 6 - 0.4f, 0.1f, 0};
}

void EnemyAimingT::LaunchingArrow() {
  if (IsOut()) return;
  arrow->SetActive(false);
  Ref<Projectile::BaseProjectile> projectile =
      FindAny<Global::LevelProjectileControll>()->GetProjectileFromTowerWeaponsPool(towerControl->projectileType);
  // The scatter must come before FindForce, which reads the changed power and may find its sign
  // turned. The next Solve overwrites it.
  power += GetPowerOffset();
  FindForce();
  if (projectile) {
    projectile->SpawnProjectileAtCatapult(GameSide::Player1, arrow->transform, 1.1f);
    towerControl->InitProjectile(projectile->object);
    projectile->SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
    projectile->Shoot(force / 48, true);
  }
  SoundsManager::PlaySound("EnemyArcher_Shoot");
  ResetBowString();
  shooted = true;
  // With shooted set, this starts the way back; it happens even if the pool gave no projectile.
  FindAngleAndPower();
}

float EnemyAimingT::GetPowerOffset() const {
  float delay = time_between_shots;
  // A drawn delay of 1.8 scatters by up to 3.5 and one of 2.4 by up to 2.5; up to 1.5 or beyond 3
  // it is 4.
  float most = delay <= 1.5f || delay > 3 ? 4 : delay <= 2 ? 3.5f : 2.5f;
  return Random::Shared().Range(-most, most);
}

// Whatever the power's sign, he shoots to the right.
void EnemyAimingT::FindForce() {
  // A negative power turns this vector round, so the branches for it mirror x. A power of 2
  // scattered to -1 at 25 degrees gives about (-0.91, -0.42); the weak draw then makes both parts
  // positive and doubles the factor.
  Vector2 along = ::Direction(angle) * power;
  if (power > 0)
    force = along * 150;
  else if (distance < -2.5f)
    force = Vector2{-along.x, along.y} * 150;
  else if (distance > -2.5f)
    force = Vector2{-along.x, std::fabs(along.y)} * 300;
}

void EnemyAimingT::StopShooting() {
  isCanShooting = false;
  StopRoutines();
  // A movement cut off halfway may have left the arm mirrored.
  MirrorArm(false);
}

void EnemyAimingT::Repair() {
  if (!isKilled) return;
  shooted = isKilled = false;
  isCanShooting = true;
  // Stopped before thawing, or its countdown would thaw him a second time later.
  freeze.Stop();
  if (isFrozen) Thaw();
}

void EnemyAimingT::OnPartFrozen(Towers::TowerWeaponPart&, float duration) {
  SetFrozen(duration);
  // Set only after the routine has begun, since StayFrozen tells a first freeze from a renewed one
  // by this flag.
  isFrozen = true;
}

void EnemyAimingT::SetFrozen(float duration) {
  if (!object.IsActive()) return;
  // The newest frost counts: frozen for 3 seconds and hit again after 2 with another 3, he thaws 5
  // seconds after the first hit.
  freeze.Stop();
  freeze = StartRoutine(StayFrozen(duration));
}

Routine EnemyAimingT::StayFrozen(float duration) {
  // Already frozen, he keeps his ice, which is merely brought back to full opacity; a second layer
  // would otherwise cover the first.
  if (isFrozen) {
    for (const Ref<FrozenCharacterPart>& ice : frozenParts) FadeTo(ice->Get<SpriteRenderer>(), 1, 0.01f);
  } else {
    animatorController->SetEnabled(false);
    for (const Ref<Towers::TowerWeaponPart>& part : towerControl->parts) {
      Ref<SpriteRenderer> look = part->Get<SpriteRenderer>();
      if (!look) continue;
      look->mask = MaskInteraction::None;
      if (auto ice = FrozenCharacterPart::GetOrCreate(part->Name(), part->transform, look, "Tower", 10))
        frozenParts.push_back(ice);
    }
  }
  co_await Seconds(duration);
  Thaw();
}

void EnemyAimingT::Thaw() {
  for (const Ref<FrozenCharacterPart>& ice : std::exchange(frozenParts, {}))
    if (ice) ice->Releace();
  isFrozen = false;
  animatorController->SetEnabled(true);
}

void EnemyAimingT::VictoryAnim() {
  if (!animatorController || isKilled) return;
  // Under ice no clip is played: he is just turned to the other side.
  if (isFrozen) {
    transform.SetLocalScale({-transform.LocalScale().x, transform.LocalScale().y, 0});
    bow->SetLocalScale({1, 1, 1});
    return;
  }
  // Must precede the new controller, because it switches the animator off and sets its speed to 0,
  // which the lines below undo.
  PrepareVictoryAnim();
  animatorController->SetEnabled(true);
  animatorController->controller =
      Global::AnimationManager::instance->GetAnimatorControllerByType(CharacterAnimType::Victory);
  int lot = Random::Shared().Range(1, 100);
  // 1 to 29 gives the first dance, 30 to 59 the second, and 60 upwards the third.
  animatorController->Play(lot < 30 ? "Victory1" : lot > 59 ? "Victory3" : "Victory2");
  animatorController->speed = 1;
}

void EnemyAimingT::PrepareVictoryAnim() {
  if (towerControl && towerControl->IsKilled()) return;
  if (animatorController->Enabled()) {
    animatorController->Play("", 0, 0.0f);
    animatorController->speed = 0;
  }
  animatorController->SetEnabled(false);
  StopShooting();
  // Comes after StopShooting, as a movement still running would shift the forearm again.
  LowerForearm();
}

// A movement under way isn't stopped here; RotateHandsAndBow itself does nothing once he is out.
// Bow and arrow each get their own random delay.
void EnemyAimingT::KillEnemy() {
  if (characterControl && characterControl->IsKilled()) aiming.Stop();
  launching.Stop();
  LoosenForearm();
  InvokeDelayed(this, ReleaseDelay(), [this] { DropArrow(arrow); });
  InvokeDelayed(this, ReleaseDelay(), [this] { ReleaseBow(); });
}

}  // namespace Logic::Character

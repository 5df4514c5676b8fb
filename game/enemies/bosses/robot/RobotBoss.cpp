/*
 * Drives a walking boss through stateRobot, which OnFrame hands to RunState. MOVE is handled anew
 * in each frame until a place is reached; the other states are taken once and leave NONE behind,
 * while a routine such as a cannon series takes over. A walking series ends in SetNextPosition,
 * which goes back to MOVE. Events such as a dead pilot, frost or lost feet mostly just write the
 * next state, so the last one written before the next frame wins. Flags like isBroken and
 * isRobotStay make a change happen once a life, and ForgetLastLife clears them.
 */
#include "game/enemies/bosses/robot/RobotBoss.h"

#include "game/characters/CharacterBase.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/bosses/robot/AnimationEventRobot.h"
#include "game/enemies/framework/IBossWithEntrance.h"
#include "game/level/objects/Explosive.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"
#include "runtime/physics/colliders/PolygonCollider.h"

// Reaches only the direct children of the limb, and skips those without a WeaponPart.
static void BreakWhatHangsOn(const Transform& limb) {
  for (const Ref<Transform>& child : limb.Children())
    if (Ref<WeaponPart> part = child->Get<WeaponPart>()) part->PartDestroyed(false);
}

bool RobotBoss::IsStiff(Ref<SceneObject> part) {
  Ref<WeaponPart> piece = part->Get<WeaponPart>();
  return piece && piece->IsFrozen();
}

void RobotBoss::InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                                 ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  Rect view = Camera::Main()->View();
  Vector2 extent = view.Max() - view.Center();
  horizontalExtend = extent.x;
  verticalExtend = extent.y;
  character->InitCharacter(*this);
  animatorCharacter = character->Get<Animator>();
  explosive->InitExplosive(nullptr, ::GameSide::AI);
  characters = {character};
  // The gun must have a child, its flash.
  gunFireEffect = gun->transform.Child(0)->object;
  // BrockenRobot lets the body sink; this is the height to which the next life returns it.
  bodyAtRest = bodyPart->transform.LocalPosition();
}

void RobotBoss::SpawnWeapon() {
  WeaponGeneric::SpawnWeapon();
  stateRobot = StateRobot::MOVE;
  transform.SetLocalPosition({});
  character->ResetCharacter();
  ForgetLastLife();
  BossMusic::Start();
}

void RobotBoss::ForgetLastLife() {
  isMoveToFirstPos = isOut = isBroken = isNoLegs = isRobotStay = isFrozenRobot = false;
  isGunCanRotation = isGunFrozen = isGunDestroy = false;
  bodyPart->transform.SetLocalPosition(bodyAtRest);
  gunFireEffect->SetActive(false);
  explosive->ResetExplosion();
  // Makes the front solid again after WalkAtTower has turned it into triggers.
  SetFrontPassable(false);
  // Frost may have left the animator off, and nothing would walk without it.
  animRobot->SetEnabled(true);
  animRobot->Set("isIdleBroken", false);
  // Every life begins with a walk to the left.
  Walk(true);
}

void RobotBoss::OnEnabled() {
  EventManager::gameEnded.Add(this, &RobotBoss::GameEnded);
  WeaponGeneric::OnEnabled();
}

void RobotBoss::OnDisabled() {
  EventManager::gameEnded.Remove(this, &RobotBoss::GameEnded);
  WeaponGeneric::OnDisabled();
  // These turn or move limbs by themselves and would run on without the boss.
  for (Tween tween : {topCannonTween, bottomCannonTween, gunTween, dropTween}) tween.Kill();
}

void RobotBoss::StartWeaponMoving(float, float) {
  stateRobot = StateRobot::MOVE;
  movePosition = GetNextMovePosition();
}

void RobotBoss::StopWeaponMoving() {
  // The series for frozen legs must not be cut short by an ordinary one.
  if (!isFrozenRobot) stateRobot = StateRobot::SHOOT;
}

void RobotBoss::OnFrame() {
  // An inactive boss gets STOP once: RunState makes it stand and leaves NONE, which this test
  // passes over from then on.
  if (!IsWeaponActive() && stateRobot != StateRobot::NONE) stateRobot = StateRobot::STOP;
  RunState();
  // Comes after RunState, so that an inactive boss can still be brought to a stand.
  if (Time::frame == 0 || !IsWeaponActive() || isDestroyed) return;
  GunShooting();
  CheckActiveWeaponAnCharacter();
  CheckGunsFrozen();
  CheckFeet();
  if (BossEnd::HasTouchedTower(collisionDetects)) DetonateExplosive(true);
  // The explosive can also have gone off without a touch of the tower; the boss ends with it.
  if (explosive->IsExploded()) DetonateExplosive(false);
  CheckShowed();
}

void RobotBoss::RunState() {
  using enum StateRobot;
  if (stateRobot == MOVE) return Moving();
  // The state is replaced before its handler runs, so each order is carried out once and a state
  // written by the handler survives.
  switch (std::exchange(stateRobot, NONE)) {
    case STOP: return StandStill();
    case SHOOT:
      // Two cannon series at once would both turn the cannons and both choose the next place.
      StopSeries();
      StandStill();
      shootSteel = StartRoutine(ShootSteelCoreQueue());
      return;
    case FROZEN:
      StopSeries();
      // Has to follow StopSeries, which clears this flag.
      isFrozenRobot = true;
      StandStill();
      shootSteel = StartRoutine(ShootSteelCoreQueueLegsFrozen());
      return;
    case STAY: return RobotStay();
    case BROCKEN_LEGS: return BrockenRobot();
    default: return;
  }
}

// On a very narrow screen no place may be far enough from the last.
float RobotBoss::GetNextMovePosition() {
  // Starting from the old place forces at least one draw. With an extent of 60 the band runs from
  // 35 - 60 = -25 to 60 - 8 = 52; if the last place was 10, a draw of 12 is refused as nearer than
  // 4, and 15 is taken. After 100 draws the last one stands.
  float x = oldPosX;
  for (int draws = 0; draws < 100 && std::fabs(x - oldPosX) < minDistanceBetweenPos; draws++)
    x = Random::Shared().Range(offsetLeftBound - horizontalExtend, horizontalExtend - offsetRightBound);
  return oldPosX = x;
}

void RobotBoss::SetNextPosition() {
  // When this refuses, the state stays as it is and the boss remains in place. Routines therefore
  // wait for the pilot to thaw before they call.
  if (isNoLegs || !character || character->IsKilled() || character->IsFrozen()) return;
  movePosition = GetNextMovePosition();
  animatorCharacter->Set("isShoot", true);
  Walk(movePosition < transform.Position().x);
  stateRobot = StateRobot::MOVE;
}

void RobotBoss::Walk(bool isToTheLeft) {
  animRobot->Set("isShoot", false);
  animRobot->Set("isIdle", false);
  animRobot->Set("isMoveLeft", isToTheLeft);
  animRobot->Set("isMoveRight", !isToTheLeft);
}

void RobotBoss::StandStill() {
  animRobot->Set("isIdle", true);
  animRobot->Set("isMoveLeft", false);
  animRobot->Set("isMoveRight", false);
}

void RobotBoss::Moving() {
  // Before the first place is reached, being outside the band is normal, as the boss walks in from
  // there.
  if (IsOutsideBand() && isMoveToFirstPos)
    stateRobot = StateRobot::SHOOT;
  else
    CheckDistanceToPos();
}

void RobotBoss::CheckDistanceToPos() {
  float wellInside = InfoGameplayController::instance->HorizontalExtendRight() - offsetRightBound - 1;
  Ref<WeaponPart> front = partForCheckWeaponCanGetDamage;
  // Lets a boss whose origin is still outside open fire once its front part is well in view. With
  // a right extent of 60 that part must be left of 60 - 8 - 1 = 51.
  if (IsOutsideBand() && front && front->transform.Position().x < wellInside) stateRobot = StateRobot::SHOOT;
  // The animations move it in strides, so it will hardly ever hit the place exactly.
  if (std::fabs(transform.Position().x - movePosition) >= 0.4f) return;
  // Only the first arrival sets the gun sweeping; later ones find the flag already true.
  if (!std::exchange(isMoveToFirstPos, true)) isGunCanRotation = true;
  stateRobot = StateRobot::SHOOT;
}

bool RobotBoss::IsOutsideBand() const {
  // A world position is compared with half the view, so the band holds for a camera centred on x =
  // 0.
  float x = transform.Position().x;
  return x < offsetLeftBound - horizontalExtend || x > horizontalExtend - offsetRightBound;
}

void RobotBoss::EndStep() {
  // Called by the animation at the end of a step, so a boss that loses a leg finishes its stride
  // before it stands for good.
  if (isNoLegs && !isDestroyed) RobotStay();
}

void RobotBoss::CharacterKilled(Logic::Character::CharacterBase&) {
  isGunCanRotation = true;
  stateRobot = StateRobot::STAY;
}

void RobotBoss::RobotStay() {
  // Both the pilot's death and the loss of a leg lead here; the second must not start the series
  // afresh.
  if (std::exchange(isRobotStay, true)) return;
  shootingRoutine.Stop();
  StandStill();
  if (animatorCharacter->Enabled() && animatorCharacter->HasState("Idle")) {
    animatorCharacter->Set("isIdle", true);
    animatorCharacter->Play("Idle");
    animatorCharacter->Set("isDrive", false);
  }
  shootingRoutine = StartRoutine(ShootSteelCoreQueueAfterCharacterDeath());
}

void RobotBoss::CheckFeet() {
  // Needs two entries in footParts; one foot left is enough to stay up.
  if (isBroken || footParts.at(0)->IsActive() || footParts.at(1)->IsActive()) return;
  stateRobot = StateRobot::BROCKEN_LEGS;
  isBroken = true;
}

void RobotBoss::BrockenRobot() {
  animRobot->Set("isIdleBroken", true);
  StopSeries();
  for (const Ref<WeaponPart>& part : weaponParts) {
    if (part->Name() != "8") continue;
    part->PartDestroyed(false);
    BreakWhatHangsOn(part->transform);
  }
  shootingRoutine.Stop();
  gunFireEffect->SetActive(false);
  if (Ref<WeaponPart> part = gun->Get<WeaponPart>()) part->PartHit(nullptr, 99999, false, false);
  shootingRoutine = StartRoutine(ShootSteelCoreQueueAfterBrocken());
}

void RobotBoss::CheckActiveWeaponAnCharacter() {
  // A top cannon lost while frozen would stay stiff, and the routines that wait for its thaw would
  // never go on.
  if (!cannonTop->IsActive()) cannonTop->Get<WeaponPart>()->SetIsFrozen(false);
  if (gun->IsActive()) return;
  // With gun and cannons gone this runs in each frame: a boss with legs walks on, one without
  // blows up where it stands.
  if (!HasCannon()) {
    WalkAtTower();
    if (isNoLegs) DetonateExplosive(false);
  }
  if (shootBulletQueueRoutine && !std::exchange(isGunDestroy, true)) shootBulletQueueRoutine.Stop();
}

void RobotBoss::WalkAtTower() {
  StopRoutines();
  SetFrontPassable(true);
  // The check for an empty list matters, because all_of is true for no parts and would hold the
  // boss for ever.
  bool isHeld = !rightLeg.empty() && std::ranges::all_of(rightLeg, [](const auto& part) { return part->IsFrozen(); });
  animRobot->SetEnabled(!isHeld);
  if (isHeld) return;
  animRobot->Play("MoveLeft");
  Walk(true);
}

// Only as triggers do parts that the solver does not move notice the tower.
void RobotBoss::SetFrontPassable(bool isPassable) {
  for (const Ref<CollisionDetect>& detector : collisionDetects)
    if (auto shape = detector->Get<PolygonCollider>(); shape->IsTrigger() != isPassable) shape->SetTrigger(isPassable);
}

void RobotBoss::CheckShowed() {
  if (isOut || !BossEnd::HasComeIntoView(*this)) return;
  EventManager::bossHideffect(static_cast<int>(BossEntrance::Ground));
  isOut = true;
}

void RobotBoss::OnPartFrozen(WeaponPart&) {
  // The animator runs on as long as a single part is neither frozen nor destroyed.
  if (std::ranges::all_of(weaponParts, [](const auto& part) { return part->IsDestroyed() || part->IsFrozen(); }))
    animRobot->SetEnabled(false);
}

// What broke in the frost never thaws, and must not hold the rest.
void RobotBoss::OnPartUnFrozen(WeaponPart&) {
  if (std::ranges::any_of(weaponParts, [](const auto& part) { return IsStiff(part->object); })) return;
  animRobot->SetEnabled(true);
  // Has to come before SetNextPosition, which refuses while the pilot is frozen.
  character->SetIsFrozen(false);
  SetNextPosition();
}

void RobotBoss::OnMovingPartUnFrozen() {
  if (!IsAnyPartForMoveFrozen()) SetNextPosition();
}

bool RobotBoss::IsAnyPartForMoveFrozen() const {
  return std::ranges::any_of(footParts, IsStiff) || std::ranges::any_of(legsParts, IsStiff);
}

void RobotBoss::PartDestroyed(bool isCritical) {
  if (isCritical) return WeaponDestroyed();
  for (const Ref<SceneObject>& leg : legsParts) {
    if (!leg->Get<WeaponPart>()->IsDestroyed()) continue;
    // One lost leg is enough. The walk is not stopped here but in EndStep.
    isNoLegs = true;
    BreakWhatHangsOn(leg->transform);
  }
}

void RobotBoss::DetonateExplosive(bool atCollision) {
  if (isDestroyed) return;
  // Comes before WeaponDestroyed, which sets off the explosive with a damage of 1, so that the ram
  // damage is the first to be used.
  explosive->Explode(atCollision, WeaponDataLoader::instance->GetRamDamage(CatapultName(), 0), -1);
  WeaponDestroyed();
  // RunState does not look at isDestroyed, so a state left over would still be carried out.
  stateRobot = StateRobot::NONE;
}

void RobotBoss::WeaponDestroyed() {
  // The flag is set before anything is torn down, so a critical part that breaks on the way and
  // calls back in returns at once.
  if (std::exchange(isDestroyed, true)) return;
  BossMusic::Stop();
  BossEnd::CountKill(*this, AchievementType::BossRobotKill);
  WeaponGeneric::WeaponDestroyed();
  explosive->Explode(false, 1, -1);
  character->CatapultDestroyed(true);
  DestroyAllWeaponPart();
}

void RobotBoss::GameEnded(bool isWin) {
  if (!isWin) BossMusic::Stop();
}

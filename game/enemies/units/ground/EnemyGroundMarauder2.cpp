/*
 * Runs the tunnelling raid from spawn to exit. SpawnWeapon parks the vehicle off screen and soon
 * after starts the underground route; surfacing or arriving starts GetAxeAnimation, which opens
 * the back cover, lets the robber out and hands over to Robbery. When the bags are loaded
 * ClimbInAndLeave takes him aboard and drives off, and OnPhysicsStep completes the mission past
 * the right edge. The errand handle holds whichever leg is running, so WeaponDestroyed halts the
 * raid by stopping it. Frost, the bubble and lost parts act from the side on the wheels, the
 * shield and the robber.
 */
#include "game/enemies/units/ground/EnemyGroundMarauder2.h"

#include "game/abilities/shields/EnemyUniversalShield.h"
#include "game/characters/operators/lever/RobberCharacter.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/enemies/units/underground/Burrowing.h"
#include "game/level/objects/Explosive.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon {

void EnemyGroundMarauder2::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                            ::WeaponController& controller) {
  UnderGroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  Prepare(*this);
  // Keeps the full list, because landing from the jump clears the robber's own; SpawnWeapon and
  // ClimbInAndLeave copy it back to him.
  shieldCharcterParts = Robber().shieldParts;
  enemyShield = GetBelow<Shield::EnemyUniversalShield>(Inactive::Include);
  if (enemyShield) enemyShield->InitShield(controller);
}

void EnemyGroundMarauder2::SpawnWeapon() {
  Camera& camera = *InfoGameplayController::instance->Camera();
  bool isLeftHanded = Global::DataManager::instance->IsLeftHandControl();
  // The numbers are fractions of the screen: -0.25 lies a quarter of its width beyond the left
  // edge and 1.25 as far beyond the right. Only the height lasts, for StartUndergroundMoving sets
  // x anew.
  transform.SetPosition(Vector2(camera.ScreenToWorld({isLeftHanded ? 1.25f : -0.25f, -0.5f})));
  isCharacterBack = false;
  UnderGroundWeaponGeneric::SpawnWeapon();
  SetDestinationPosition(camera.ScreenToWorld({1.15f, 0}).x);
  movingTween.Kill();
  movingTween = CallAfter(0.01f, Clock::Real, this, [this] { StartUndergroundMoving(); });
  isCharacterStartHiding = isHidingActive = isUnitMovingHide = isDestroyAfterWeaponsDestroyed = false;
  BeginAnew();
  SetCharacterAnimation(CharacterAnimation::GetAxe);
  Robber().shieldParts = shieldCharcterParts;
  // A positive speed turns the cover to its upper limit, which is shut.
  MoveCover(100);
  stopPoint_Drag->object.SetActive(true);
  if (Ref<Body> body = stopPoint_Drag->Get<Body>()) body->SetSimulated(true);
  if (Ref<Body> body = mainPart->GetRigidbody()) body->SetDrag(200);
  isUnitDetectAnubis = true;
  SetAllPartsToKinematic(*this);
  boer->Get<Animator>()->SetEnabled(true);  // its last life may have ended in frost
  for (const Ref<SceneObject>& sparks : generatorParticles) sparks->SetActive(true);
  if (!enemyShield) return;
  // A unit that left without being destroyed still has its handler attached; adding another could
  // play the sound twice.
  enemyShield->Deactivating.Remove(this, &EnemyGroundMarauder2::ShieldDeactivatingHandler);
  enemyShield->Deactivating.Add(this, &EnemyGroundMarauder2::ShieldDeactivatingHandler);
}

void EnemyGroundMarauder2::StartWeaponMoving(float movePosition, float speedMultiplier) {
  UnderGroundWeaponGeneric::StartWeaponMoving(movePosition, speedMultiplier);
  if (!isDestroyed) SoundsManager::PlayLoop(rolling, object.Id(), {.volume = 0.5f});
}

void EnemyGroundMarauder2::StartUndergroundMoving() {
  transform.SetPosition({InfoGameplayController::instance->HorizontalExtendLeft() - 20, transform.Position().y, 0});
  unitGroundMoving->ChangeMotorSpeed(0);
  UnderGroundWeaponGeneric::StartUndergroundMoving();
}

std::vector<Vector3> EnemyGroundMarauder2::GetRoutePoints() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float left = view.HorizontalExtendLeft(), ground = yOffsetGroundFromScreenBound - view.VerticalExtend();
  float deep = -view.VerticalExtend() - yOffsetGroundFromScreenBound - 10;
  // With the default offsets, a left edge at -20, a vertical extent of 10 and a ground offset of
  // 3, x runs -20, -15, -13, -4. The ground is then at -7, the deep stretch at -10 - 3 - 10 = -23,
  // and the route ends at a height of -5.4.
  return {{left, ground + yOffsetFromGround - 5, 0},
          {left + xOffsetFromRightBoundStartDigging, deep, 0},
          {left + xOffsetFromRightBoundEndDigging + 10, deep, 0},
          {left + xOffsetFromRightBoundEndDigging + 19, ground + 1.6f, 0}};
}

void EnemyGroundMarauder2::OnCompletedUndergroundMoving() {
  cannonLauncher->transform.SetLocalAngle(-60);
  UnderGroundWeaponGeneric::OnCompletedUndergroundMoving();
  unitGroundMoving->ChangeMotorSpeed(0);
  if (object.IsActive()) {
    errand.Stop();
    errand = StartRoutine(GetAxeAnimation());
    StartRoutine(GeneratorElectricityParticle());
  }
  SoundsManager::StopSound(rolling, object.Id());
  isUnitDetectAnubis = false;
}

void EnemyGroundMarauder2::OnArrivedToDestination() {
  mainPart->GetRigidbody()->SetLocks({});
  // Surfacing may have started it, or he may already have attacked the door; another start would
  // send him out a second time.
  if (!errand && !isAttackedDoor) errand = StartRoutine(GetAxeAnimation());
  CallAfter(0.5f, Clock::Real, this, [] { SoundsManager::PlaySound("EnemyGroundMarauder_DropCart"); });
}

Routine EnemyGroundMarauder2::GetAxeAnimation() {
  if (enemyShield && !WeaponController()->isImprisonedInBubble) enemyShield->EnableShield();
  unitGroundMoving->ChangeMotorSpeed(0);
  co_await Seconds(3);
  co_await Until([this] { return mainPart->transform.LocalAngle() > 65; });
  unitGroundMoving->ChangeMotorSpeed(0);
  if (WeaponController()->isImprisonedInBubble) co_return;
  SetAllPartsToKinematic(*this);
  // Must follow the line above, which would make plates among the unit's parts kinematic again,
  // and a motor cannot swing those.
  for (const Ref<Body>& plate : coversPart) plate->SetKind(BodyKind::Dynamic);
  co_await While([this] { return Cover().IsFrozenOrDestroyed(); });
  MoveCover(coverOpenCloseSpeed);
  co_await Seconds(0.1f);
  // Opening runs towards the lower limit. A destroyed cover might never reach it, so its loss ends
  // the wait too.
  co_await Until([this] { return Cover().IsDestroyed() || backCover->Angle() <= backCover->limits.lower; });
  co_await Until([this] { return IsRobberFree(); });
  Robber().transform.SetParent(WeaponController()->transform);
  Robber().transform.SetLocalScale(Robber().transform.LocalScale() * Vector3{-1, 1, 1});
  MoveCover(0);
  // The walk itself is Robbery's; without the qualifier this routine would await itself.
  co_await Robbery::GetAxeAnimation();
}

Routine EnemyGroundMarauder2::GeneratorElectricityParticle() {
  while (!generatorPart->IsDestroyed()) {
    co_await Seconds(generatorParticleInterval);
    co_await While([this] { return generatorPart->IsFrozen(); });
    generatorElectricityParticle->Play();
  }
}

void EnemyGroundMarauder2::OnExitChildTrigger2D(SceneObject&, Collider& other) {
  if (!other.object.HasTag(Tags::Platform) || CurrentCharacterAnimation != CharacterAnimation::Moving || isAttackedDoor)
    return;
  Robber().AnimatorController()->Play("Jump");
  CurrentCharacterAnimation = CharacterAnimation::Jump;
}

void EnemyGroundMarauder2::OnDetectChildTrigger2D(SceneObject&, Collider& other) {
  if (!other.object.HasTag(Tags::Ground) || CurrentCharacterAnimation != CharacterAnimation::Jump) return;
  SetCharacterAnimation(CharacterAnimation::Moving);
  Robber().shieldParts.clear();
}

void EnemyGroundMarauder2::OnFrame() {
  UnderGroundWeaponGeneric::OnFrame();
  // Asked every frame, so whatever starts the vehicle while one of these parts is frozen is
  // stopped again.
  if (!unitGroundMoving || !IsAnyPartForMoveFrozen()) return;
  SoundsManager::StopSound(rolling, object.Id());
  StopWeaponMoving();
}

void EnemyGroundMarauder2::OnPhysicsStep() {
  UnderGroundWeaponGeneric::OnPhysicsStep();
  if (isDestroyed || !WeaponController() || !Robber().AnimatorController()->Enabled()) return;
  WatchRobber(ToText(CurrentCharacterAnimation));
  // With the right edge at 20 the raid is complete from x = 28. isDestroyed is read again in case
  // watching the robber has changed it.
  if (!isDestroyed && amountMoneyStolen >= 0 &&
      mainPart->transform.Position().x >= InfoGameplayController::instance->HorizontalExtendRight() + 8)
    MissionCompleted();
}

void EnemyGroundMarauder2::HideCharacterInsideTower() {
  // Raised before the base call and, but for isHidingActive, lowered after it in
  // ShowCharacterAroundTowerDoor, so frost and the skill check see him as hidden for the whole
  // time.
  isHidingActive = isUnitDetectAnubis = isCharacterStartHiding = true;
  Robbery::HideCharacterInsideTower();
}

void EnemyGroundMarauder2::ShowCharacterAroundTowerDoor() {
  isHidingActive = false;
  Robbery::ShowCharacterAroundTowerDoor();
  isUnitDetectAnubis = isCharacterStartHiding = false;
}

// From a purse that is nearly empty he takes what the level has earned.
void EnemyGroundMarauder2::GoldChangedHands(int change) {
  if (change > 0) isUnitMovingHide = true;
  if (Global::DataManager::instance->CheckForEnoughMoney(amountGoldIsStealing)) return;
  // Taking 50 when the level has earned 30 leaves 0, not -20.
  if (auto statistics = Global::StatisticController::instance)
    statistics->SetCoinsValueInLevel(std::max(statistics->CoinsValueInLevel() + change, 0));
  if (change < 0) EventManager::TriggerEvent(GameEventType::ON_GOLD_REFRESH);
}

Routine EnemyGroundMarauder2::ClimbInAndLeave() {
  Robber().transform.SetParent(mainPart->transform);
  Robber().AnimatorController()->Play("Climb");
  Robber().shieldParts = shieldCharcterParts;
  co_await Seconds(1.8f);
  if (!Robber().IsKilled()) {
    Robber().transform.SetPosition(Robber().transform.Position() + Vector3(7, 2.5f));
    Robber().AnimatorController()->Play("Idle");
  }
  // OnFrame would stop the vehicle again if it set off with a frozen part.
  co_await While([this] { return IsAnyPartForMoveFrozen(); });
  SetAllPartsToDynamic(*this);
  StartWeaponMoving(-100, 1);
  unitGroundMoving->ChangeMotorSpeed(speedWheel);
  StartShooting();
  // From now on a thaw of the robber or of a part starts the wheels again.
  isCharacterBack = true;
  MoveCover(-coverOpenCloseSpeed);
  co_await Seconds(0.1f);
  co_await Until([this] { return Cover().IsDestroyed() || backCover->Angle() >= backCover->limits.upper; });
  MoveCover(0);
}

void EnemyGroundMarauder2::WeaponDestroyed() {
  if (isDestroyed) return;
  errand.Stop();  // the dead steal nothing
  UnderGroundWeaponGeneric::WeaponDestroyed();
  GiveBackGold();
  for (const auto& man : weaponCharacters) man->CatapultDestroyed(true);
  if (enemyShield) enemyShield->Deactivating.Remove(this, &EnemyGroundMarauder2::ShieldDeactivatingHandler);
}

void EnemyGroundMarauder2::PartDestroyed(bool isCritical) {
  UnderGroundWeaponGeneric::PartDestroyed(isCritical);
  if (IsDestroyUnit() && IsCartDestroyed()) WeaponDestroyed();
  // He has shield parts while he is aboard; landing from the jump clears them, and after that the
  // loss of the hull does not kill him here.
  if (Robber().IsShieldPartExists() && mainPart->IsDestroyed() && !Robber().IsKilled()) Robber().CharacteKilled();
  if (generatorPart->IsDestroyed() && enemyShield) enemyShield->Deactivate();
}

void EnemyGroundMarauder2::CharacterKilled(Character::CharacterBase& character) {
  UnderGroundWeaponGeneric::CharacterKilled(character);
  mainPart->GetRigidbody()->SetLocks({});
  if (!bugPart->IsDestroyed()) bugPart->PartDestroyed(false);
  StopWeaponMoving();
}

void EnemyGroundMarauder2::OnCharacterFrozen() {
  UnderGroundWeaponGeneric::OnCharacterFrozen();
  // Climb is a state of the animator without a value in CharacterAnimation, so it is looked up by
  // name. In these three spells frost kills him outright instead of holding him.
  if (CurrentCharacterAnimation == CharacterAnimation::Jump || Robber().AnimatorController()->IsPlaying("Climb") ||
      isCharacterStartHiding)
    Robber().CharacteKilled();
}

void EnemyGroundMarauder2::OnCharacterUnFrozen() {
  UnderGroundWeaponGeneric::OnCharacterUnFrozen();
  if ((isUnitMovingHide && !IsAnyPartForMoveFrozen()) || isCharacterBack)
    unitGroundMoving->ChangeMotorSpeed(speedWheel);
}

void EnemyGroundMarauder2::OnPartFrozen(WeaponPart& part) {
  UnderGroundWeaponGeneric::OnPartFrozen(part);
  if (generatorPart->IsFrozen()) {
    if (enemyShield) enemyShield->Deactivate();
    for (const Ref<SceneObject>& sparks : generatorParticles) sparks->SetActive(false);
  }
  if (boer->IsFrozenOrDestroyed()) boer->Get<Animator>()->SetEnabled(false);
}

void EnemyGroundMarauder2::OnPartUnFrozen(WeaponPart& part) {
  if (!boer->IsFrozen()) boer->Get<Animator>()->SetEnabled(true);
  if (!generatorPart->IsFrozen()) {
    // Not by a generator that is gone, nor for a unit that thaws in its pool.
    if (enemyShield && generatorPart->object.IsActive() && !isDestroyed) enemyShield->Activate(false);
    for (const Ref<SceneObject>& sparks : generatorParticles) sparks->SetActive(true);
  }
  // Boer, sparks and shield recover at any stage, but a thaw before he is back aboard must not set
  // the wheels turning.
  if (!isCharacterBack) return;
  UnderGroundWeaponGeneric::OnPartUnFrozen(part);
  unitGroundMoving->ChangeMotorSpeed(speedWheel);
}

void EnemyGroundMarauder2::OnBubbleStateChanged(bool state) {
  UnderGroundWeaponGeneric::OnBubbleStateChanged(state);
  if (!state) return;
  if (enemyShield) enemyShield->Deactivate();
  Robber().object.SetActive(true);
  Robber().CharacteKilled();
  WeaponDestroyed();
}

void EnemyGroundMarauder2::OnDisabled() {
  UnderGroundWeaponGeneric::OnDisabled();
  fadeCharacterTween.Kill();
  GiveBackGold();
}

int EnemyGroundMarauder2::ChargesLeft() const {
  // With 5 hits allowed and 2 taken, 3 are left; a unit without a shield has 0.
  return enemyShield ? enemyShield->maxHitCount - enemyShield->CurrentHitCount() : 0;
}

void EnemyGroundMarauder2::ShieldDefenceHitted(bool maxHit) {
  if (!maxHit || !enemyShield) return;
  // A hit of full strength counts as many times as the shield can bear, so with 5 allowed it
  // reacts 5 times.
  for (int hit = 0; hit < enemyShield->maxHitCount; hit++) enemyShield->ShieldReact();
}

void EnemyGroundMarauder2::ShieldDeactivatingHandler(Ref<Shield::CircleShield>) {
  SoundsManager::PlaySound(shieldDeactivatingSound);
}

bool EnemyGroundMarauder2::IsDestroyUnit() const {
  return Robber().transform.Parent().Get() == &mainPart->transform || isCharacterPutBags;
}

// A speed of 0 does not free the cover: the motor keeps its torque and holds it where it is.
void EnemyGroundMarauder2::MoveCover(float speed) { backCover->motor = backCoverMotor = {speed, 99999}; }

WeaponPart& EnemyGroundMarauder2::Cover() const { return *backCover->Get<WeaponPart>(); }

void EnemyGroundMarauder2::SetCharacterAnimation(CharacterAnimation anim) {
  CharacterAnimation last = std::exchange(CurrentCharacterAnimation, anim);
  Animate(ToText(anim), last == CharacterAnimation::Moving || last == CharacterAnimation::MovingFromTower);
}

}  // namespace Logic::Weapon

/*
 * Runs an enemy with a flying and a rolling form that share one rider. WeaponDestroyed is the
 * turning point: in flight it either ends the enemy, if the flight is frozen, or sheds the jet
 * pack and lets the wheel fall invulnerable. Contacts reported by the detectors then end the fall,
 * in a crash on a ground defence or in a landing. On the ground, each arrival leads to a new run
 * after a short wait. The handlers rely on weaponStatus and isFallingToGround, so both must change
 * together with the form.
 */
#include "game/enemies/units/machines/EnemyMixMonoWheel.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/PartReactions.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/framework/mixed/FlyWeaponGenericSubmodule.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/enemies/units/machines/FirstDebris.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace Logic::Weapon {

void EnemyMixMonoWheel::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  pointEffector->object.SetActive(false);
  MixWeaponGeneric::InitializeWeapon(projectileControl, controller);
  Rider().InitCharacter(*this);  // each form has claimed him since, but the whole has to hear of him
  ChangeWeaponStatus(weaponStatus);
  // Short of a tower's bay: at its door it would press on for good, and tip over.
  minXPosition = InfoGameplayController::instance->HorizontalExtendLeft() + 28;
  maxXPosition = InfoGameplayController::instance->HorizontalExtendRight() - 5;
  for (const Ref<ChildToParentCollision>& detector : detectors)
    if (detector) detector->AddBaseController(this);
}

void EnemyMixMonoWheel::SpawnWeapon() {
  pointEffector->object.SetActive(false);
  // Each life begins in flight, whatever form the last one ended in.
  ChangeWeaponStatus(MixWeaponStatus::Fly);
  MixWeaponGeneric::SpawnWeapon();
  mainPart = Roller().weaponParts.front();
  Roller().wheels.front()->Get<Body>()->SetCenterOfMass({});
  isFallingToGround = false;
  SetInvulnerable(false);
  // Land puts this layer back after a fall, but a life that ended in the air never came that far.
  for (const Ref<WeaponPart>& part : Roller().weaponParts) part->object.SetLayer(Layers::Number("EnemyWeaponLayer"));
  timeStartStayInGroundDefence = timeToNextReactionWithGroundDefence = 0;
  Rider().SetAnimatorBoolParam("StartLegMoving", false);
  weaponParts.front()->GetRigidbody()->SetSpinDrag(100);
}

void EnemyMixMonoWheel::WeaponDestroyed() {
  // Shedding breaks parts when the status is already Ground. Without isShedding, a loss reported
  // from there would pass the flight branch and destroy the whole enemy.
  if (isDestroyed || isShedding) return;
  if (weaponStatus == MixWeaponStatus::Fly) return Flier().IsFlyFrozen() ? ShatterInFrost() : ShedJetPack();
  Roller().StopWeaponMoving();
  MixWeaponGeneric::WeaponDestroyed();
  weaponStatus = MixWeaponStatus::Fly;
}

// The flying form reports the loss.
void EnemyMixMonoWheel::ShatterInFrost() {
  // The flags come first, so that a call to WeaponDestroyed caused by the steps below returns at
  // once.
  isDestroyed = true;
  isSpawned = false;
  Flier().BaseWeaponDestroyed();
  for (const auto& character : Flier().weaponCharacters)
    if (character) character->CharacteKilled();
  onDestroyed()();
}

void EnemyMixMonoWheel::ShedJetPack() {
  isShedding = true;
  ChangeFlyToGround();
  for (const Ref<WeaponPart>& part : partsForDestroyForGroundStatus) part->PartDestroyed(false);
  isShedding = false;
  Flier().StopFlyingSound();
  SoundsManager::PlaySound("EnemyMixMonoWheel_jetpackfly");
  StartRoutine(DelayJetPackForce());
  StartGroundMoving(true);
  StartRoutine(ActivatePointEffector());
}

void EnemyMixMonoWheel::ChangeFlyToGround() {
  ChangeWeaponStatus(MixWeaponStatus::Ground);
  for (const Ref<WeaponPart>& part : weaponParts) {
    // The ground form starts with repaired parts. Those with a body also go to the IgnoreAll
    // layer, where they stay until Land.
    part->RepairPart(true);
    if (!part->GetRigidbody()) continue;
    part->ResetRigidbody();
    part->object.SetLayer(Layers::Number("IgnoreAll"));
  }
  Rider().SetAnimatorBoolParam("StartLegMoving", true);
  if (!Flier().IsFlyFrozen()) SetInvulnerable(true);
  isFallingToGround = true;
}

void EnemyMixMonoWheel::SetInvulnerable(bool isInvulnerable) {
  // The rider and the forms each carry a flag of their own, and they have to agree.
  Rider().IsInvulnerability = isInvulnerable;
  for (const auto& form : subControllers) form->IsInvulnerability = isInvulnerable;
}

Routine EnemyMixMonoWheel::DelayJetPackForce() {
  co_await Seconds(delayToAddForceToJetpack);
  // The pack may have left no debris, and then there is nothing to launch.
  Ref<Body> rocket = FirstDebrisOf(*jetPackPart);
  if (!rocket) co_return;
  rocket->ApplyImpulse(destroyedJetpackForce);
  // The rocket points along its flight, taking its upright pose as angle 0. From rest, an impulse
  // of (1000, 5000) flies at about 79 degrees, which turns it to about -11.
  rocket->transform.SetAngle(rocket->Velocity().Angle() - 90);
  rocket->SetSpin(0);
}

Routine EnemyMixMonoWheel::ActivatePointEffector() {
  pointEffector->object.SetActive(true);
  co_await Seconds(2);
  pointEffector->object.SetActive(false);
}

void EnemyMixMonoWheel::OnDetectChildCollision2D(SceneObject&, const Contact& contact) {
  if (!contact.object) return;
  SceneObject& other = *contact.object;
  if (other.HasTag(Tags::GroundDefence)) {
    CrashInto(other);
    // This limits how often the wheel turns away from a defence. With a limit of 3, a touch at 10
    // seconds starts the clock at 10 and bars a new start until 18; a contact that still lasts
    // after 13 makes it turn.
    if (Time::real <= timeToNextReactionWithGroundDefence) return;
    timeStartStayInGroundDefence = Time::real;
    timeToNextReactionWithGroundDefence = Time::real + maxTimeStayInGroundDefence + 5;
  } else if (isFallingToGround && other.HasTag(Tags::Ground)) {
    Land();
  } else if (isFallingToGround) {
    // Caught on an island it would never land, and stay invulnerable.
    contact.own->Ignore(*contact.other);
  } else {
    PartReactions::PassIsland(*mainPart, contact);
  }
}

void EnemyMixMonoWheel::OnDetectChildTrigger2D(SceneObject&, Collider& other) {
  // A defence may also answer through a trigger. That can wreck a falling wheel, but it does not
  // start the clock for turning away.
  if (other.object.HasTag(Tags::GroundDefence)) CrashInto(other.object);
}

void EnemyMixMonoWheel::OnStayChildCollision2D(SceneObject& child, const Contact& contact) {
  if (isFallingToGround) return OnDetectChildCollision2D(child, contact);  // it touched this in flight already
  if (IsBehindTower()) return Roller().DestroyAllWeaponPart();
  if (timeStartStayInGroundDefence == 0 || !contact.object || !contact.object->HasTag(Tags::GroundDefence)) return;
  if (Time::real <= timeStartStayInGroundDefence + maxTimeStayInGroundDefence) return;
  if (!Rider().IsPlayingForcedAnim()) StartGroundMoving(false);
  // Zero stops the clock, so one long contact gives one turn and not one at every step.
  timeStartStayInGroundDefence = 0;
}

// It falls through whatever it touches. Back there it could neither be hit nor let the level end.
bool EnemyMixMonoWheel::IsBehindTower() const {
  Ref<Transform> tower = InfoGameplayController::instance->towerPosition;
  // Behind means at a smaller x than the tower. Without a tower the answer is no.
  return weaponStatus == MixWeaponStatus::Ground && !isFallingToGround && !isDestroyed && tower &&
         Roller().CurrentPosition().x < tower->Position().x;
}

void EnemyMixMonoWheel::CrashInto(SceneObject& defence) {
  // Only a fall ends in a crash. A wheel that already rolls merely leans on the defence until its
  // time is up.
  if (!isFallingToGround || weaponStatus != MixWeaponStatus::Ground) return;
  Roller().DestroyAllWeaponPart();
  // If breaking the parts has already destroyed the enemy, this call returns at isDestroyed.
  WeaponDestroyed();
  if (auto part = defence.Get<Part::GroundDefencePart>()) part->DefenceHit(fallingGroundDefenceDamage);
}

void EnemyMixMonoWheel::Land() {
  EnableActualControllerParts();
  // Parts that come down frozen shatter on landing, even though the wheel is still invulnerable
  // here.
  for (const Ref<WeaponPart>& part : Roller().weaponParts)
    if (part->IsFrozen()) part->PartDestroyed(false);
  // The shattered parts may have ended it already, and then there is no landing to be heard.
  if (!isDestroyed) SoundsManager::PlaySound("EnemyMixMonoWheel_fall");
  isFallingToGround = false;
  SetInvulnerable(false);
  for (const Ref<WeaponPart>& part : Roller().weaponParts) part->object.SetLayer(Layers::Number("EnemyWeaponLayer"));
  // With no living rider left the wheel has nobody to drive it. Empty places count as dead.
  if (std::ranges::all_of(weaponCharacters, [](const auto& man) { return !man || man->IsKilled(); }))
    Roller().DestroyAllWeaponPart();
}

void EnemyMixMonoWheel::StartGroundMoving(bool isFirstStart) {
  // The delayed start may come when the enemy has been destroyed or is flying again in a new life.
  if (weaponStatus != MixWeaponStatus::Ground || isDestroyed) return;
  float from = Roller().CurrentPosition().x, destination = DrawDestination(from);
  Roller().SetDestinationPosition(destination);
  if (!Rider().IsPlayingForcedAnim()) Roller().StartWeaponMoving(destination, 1);

  bool isToRight = destination >= from;
  // The weight sits low and on the side it is heading for, so the wheel leans into its run.
  ChangeMainPartCenterOfMass({isToRight ? 0.48f : -0.32f, -2.15f});
  // On the first start it is still falling, and a kick would set it tumbling in the air.
  if (isFirstStart) return;
  // The old spin is cleared so that the kick has the same effect each time. Its sign follows the
  // direction: negative to the right, positive to the left.
  mainPart->GetRigidbody()->SetSpin(0);
  mainPart->GetRigidbody()->ApplySpinImpulse(isToRight ? -startMovingToMaxTorque : startMovingToMinTorque);
}

// Back the way it came, and far if there is room.
float EnemyMixMonoWheel::DrawDestination(float from) const {
  constexpr int mostDraws = 51;
  constexpr float shortestRun = 15;
  float end = Roller().GetMovingSide() == MovingSide::RightToLeft ? maxXPosition : minXPosition;
  float destination = from;
  // The loop starts with a distance of 0, so it draws at least once. From 0 toward 40, a draw of 9
  // is refused and 27 is taken. Closer than 15 to the end no draw can satisfy it, so the count
  // ends the loop and the last draw stands, however short.
  for (int draw = 0; draw < mostDraws && std::fabs(destination - from) < shortestRun; draw++)
    destination = Random::Shared().Range(from, end);
  return destination;
}

void EnemyMixMonoWheel::ChangeMainPartCenterOfMass(Vector2 newCenterOfMass) {
  if (weaponStatus == MixWeaponStatus::Ground) mainPart->GetRigidbody()->SetCenterOfMass(newCenterOfMass);
}

void EnemyMixMonoWheel::OnGroundWeapon_ArrivedToDestination() {
  if (weaponStatus == MixWeaponStatus::Ground) StartRoutine(StartGroundMovingWithDelay());
}

Routine EnemyMixMonoWheel::StartGroundMovingWithDelay() {
  co_await Seconds(0.1f);
  // A frozen wheel keeps its next run until it thaws.
  co_await While([this] { return Roller().IsFrozen(); });
  StartGroundMoving(false);
}

void EnemyMixMonoWheel::OnGroundWeapon_ProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>,
                                                         ProjectileType) {
  // Only the cannon rocks the wheel; shots from other modules leave its spin alone.
  if (dynamic_cast<UniversalWeapon::UniversalWeaponCannon*>(&module))
    mainPart->GetRigidbody()->ApplySpinImpulse(-shootingRecoilTorque);
}

void EnemyMixMonoWheel::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  MixWeaponGeneric::OnCharacterFinishedDansing(character);
  if (weaponStatus == MixWeaponStatus::Ground) Rider().SetAnimatorBoolParam("StartLegMoving", true);
}

void EnemyMixMonoWheel::OnBubbleStateChanged(bool state) {
  if (state) {
    // In flight this may do no more than shed the jet pack, which is why the rider is killed
    // separately. If he is dead when the wheel lands, Land breaks it up.
    WeaponDestroyed();
    Rider().CharacteKilled();
  }
  Flier().StopFlyingSound();
  Roller().StopWeaponMoving();
}

// Both forms must be present on this object, as neither lookup is checked for null.
FlyWeaponGenericSubmodule& EnemyMixMonoWheel::Flier() const { return *Get<FlyWeaponGenericSubmodule>(); }
GroundWeaponGeneric& EnemyMixMonoWheel::Roller() const { return *Get<GroundWeaponGeneric>(); }

}  // namespace Logic::Weapon

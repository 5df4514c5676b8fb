/*
 * Runs an enemy that clears ground defences out of its path one by one and fires a single
 * projectile near the tower. OnFrame measures distances and starts the StartLiftLoad routine,
 * which goes through Approach, Lift, Tip, Shred and PutLiftBack in that order, each step waiting
 * for joints to reach their limits. Three flags share control between the frame check, the routine
 * and the movement calls: isGroundDefenceOnWay, startLifting and isDoneLifting. Near the tower
 * StopWeaponMoving starts ShootBarrel once. SpawnWeapon resets joints and flags, since a former
 * life may have ended at any step.
 */
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/defences/IGroundDefenceWithCharacters.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon {

// Lifts each defence in its way, tips it into its shredder and drives on. At the tower it fires one barrel.
class EnemyGroundLoader : public GroundWeaponGeneric {
 public:
  Ref<SceneObject> lift;  // its slider is at the ground at the upper limit; its hinge tips it
  Ref<SliderJoint> liftMovingJoint;
  Ref<HingeJoint> coverHingeJoint;  // of the shredder
  Ref<SceneObject> mainPart;
  Ref<SceneObject> liftPoint;  // what lies left of it is in the way
  Ref<SceneObject> cylinder, burrelSpawnPosition;
  ProjectileType projectileType = ProjectileType::Stone;
  float delayShootBarrel = 2;
  std::vector<Projectile::ProjectileOverrideDamageData> overrideData;
  std::vector<Ref<WeaponPart>> partForDestroy;  // blown off by the shot
  std::vector<Ref<ParticleSystem>> rubbishParticles;
  Ref<Animator> arrows;
  float motorLiftTorque = 1000000;
  float groundDefenceGravityScaleDivider = 5;  // in the shredder
  Ref<ParticleSystem> steamParticle;
  SoundName loadingSound{"Loader_Load"}, shrederingSound{"Loader_Shredding"};
  FIELDS(EnemyGroundLoader, GroundWeaponGeneric, lift, liftMovingJoint, coverHingeJoint, mainPart, liftPoint, cylinder,
         burrelSpawnPosition, projectileType, delayShootBarrel, overrideData, partForDestroy, rubbishParticles, arrows,
         motorLiftTorque, groundDefenceGravityScaleDivider, steamParticle, loadingSound, shrederingSound)

  void SpawnWeapon() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  void PauseWeaponMoving() override;
  void UnPauseWeaponMoving() override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterUnFrozen() override;
  void OnBubbleStateChanged(bool state) override;
  void OnFrame() override;

 private:
  using DefenceRef = Ref<Defence::GroundDefenceBase>;

  void CheckDistanceToLastGroundDefence();
  DefenceRef DefenceInTheWay() const;
  bool IsLiftWithin(float distance, const Transform& other) const;
  void RestartMover(float speedMultiplier);

  Routine StartLiftLoad(DefenceRef defence);
  Routine Approach();
  Routine Lift(Ref<Body> load);
  Routine Tip(Ref<Body> load);
  Routine Shred(Ref<Body> load);
  Routine PutLiftBack();
  Routine UntilMachineThaws();
  Routine Checkpoint();
  void ScrapHeldDefence();
  void StopShredding();
  bool IsLiftFree() const;
  bool IsDriverDancing() const;
  bool IsWheelFrozen() const;
  void PlayDriver(std::string_view state) const;

  Routine ShootBarrel();
  void LoadProjectile();
  void OverrideProjectileData(Projectile::BaseProjectile& projectile) const;
  void Shoot();
  void BlowOffParts();
  Routine DelatDestroyWeapon();

  // Cleared when a lift routine starts and set again once the machine has driven up to the old
  // spot, or when a part thaws outside a lift.
  bool isGroundDefenceOnWay = true;  // it may begin a new lift
  bool isDoneLifting = true;         // it may drive
  bool startLifting = false;         // the lift is close to its defence
  bool isDestinationPointReached = false, isBarrelShoot = false, isCatcheBubble = false;
  DefenceRef groundDefence;
  // True from the moment the defence is put out of work until it is shredded. In that span the
  // machine's end is the defence's end too.
  bool destroyGroundDefenceOnWeaponDestroyed = false;
  Ref<Projectile::BaseProjectile> projectileBarrel;
  Tween moverTween, rotateShakeTween;
  RoutineHandle lifting, moveUnpauser;
};

void EnemyGroundLoader::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  // Slider on, hinge off, collider on and no grip: this is the state Approach and Lift expect. Tip
  // changes all of these, so a life that ended there leaves them otherwise.
  liftMovingJoint->SetEnabled(true);
  lift->Get<HingeJoint>()->SetEnabled(false);
  lift->Get<Collider>()->SetEnabled(true);
  if (Ref<FixedJoint> grip = lift->Get<FixedJoint>()) Destroy(Ref<Component>(grip));
  cylinder->Get<SliderJoint>()->motor = {0, 10000};
  // ShootBarrel sets this to 1 after the shot, so it has to be put back for the next life.
  cylinder->Get<SpriteRenderer>()->OwnMaterial().SetNumber("_ClipDown", 0.5f);
  coverHingeJoint->motor = {-80, motorLiftTorque};
  liftMovingJoint->motor = {80, motorLiftTorque};
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendLeft() + 20);
  isGroundDefenceOnWay = isDoneLifting = true;
  isDestinationPointReached = isBarrelShoot = isCatcheBubble = false;
  startLifting = destroyGroundDefenceOnWeaponDestroyed = false;  // its last life may have ended in a lift
  groundDefence = nullptr;
}

// The given position is ignored and the mover keeps its own destination. During a lift the call
// does nothing, and the routine restarts the drive itself.
void EnemyGroundLoader::StartWeaponMoving(float, float speedMultiplier) {
  if (isDoneLifting) RestartMover(speedMultiplier);
}

void EnemyGroundLoader::RestartMover(float speedMultiplier) {
  unitGroundMoving->StartWeaponMoving(unitGroundMoving->DestinationMovingPosition(), speedMultiplier);
}

void EnemyGroundLoader::PauseWeaponMoving() {
  // Once the lift is close to its defence a pause is ignored, as the machine must still creep
  // under it before Lift stops the drive.
  if (!startLifting) GroundWeaponGeneric::PauseWeaponMoving();
}

void EnemyGroundLoader::UnPauseWeaponMoving() {
  // A resume still pending is dropped first, so repeated calls leave one at most.
  moveUnpauser.Stop();
  if (!object.IsActive()) return;
  // The resume is put off, and its conditions are tested when it runs, not when it was asked for.
  moveUnpauser = InvokeDelayed(this, 0, [this] {
    if (!startLifting && !IsDriverDancing()) GroundWeaponGeneric::UnPauseWeaponMoving();
  });
}

void EnemyGroundLoader::StopWeaponMoving() {
  GroundWeaponGeneric::StopWeaponMoving();
  // Velocities are zeroed so that the parts do not coast on after the mover has stopped.
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetVelocity({});
  // The exchange comes last in the test, so a stop on the way does not use up the one shot. Later
  // stops at the tower find the flag set and start nothing.
  if (isDestinationPointReached && !isDestroyed && !std::exchange(isBarrelShoot, true)) StartRoutine(ShootBarrel());
}

void EnemyGroundLoader::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  if (unitGroundMoving && !isCatcheBubble && !isDestroyed) CheckDistanceToLastGroundDefence();
}

void EnemyGroundLoader::CheckDistanceToLastGroundDefence() {
  InfoGameplayController& level = *InfoGameplayController::instance;
  DefenceRef inTheWay = DefenceInTheWay();
  // Work starts in two stages. At 12 units the routine begins and the lift goes down while the
  // machine drives on; under 6 units startLifting is set, which Approach waits for.
  if (inTheWay && isGroundDefenceOnWay && IsLiftWithin(15, inTheWay->transform)) {
    // OnPartUnFrozen can allow a new lift while the old routine is still in its last waits, so
    // that one is stopped first.
    lifting.Stop();
    lifting = StartRoutine(StartLiftLoad(inTheWay));
    isGroundDefenceOnWay = false;
  }
  if (groundDefence && IsLiftWithin(6, groundDefence->transform)) startLifting = true;
  // The tower counts as reached only with no defence left in the way. The flag makes this branch
  // run once per life.
  if (!inTheWay && !isDestinationPointReached && IsLiftWithin(13, *level.towerPosition)) {
    isDestinationPointReached = true;
    // Towards the lower limit, which raises the lift.
    liftMovingJoint->motor.speed = -12;
    StopWeaponMoving();
  }
  // Without its lift the machine can clear nothing more, so it halts once it is 15 units inside
  // the right edge.
  if (lift->Get<WeaponPart>()->IsDestroyed() &&
      partForCheckWeaponCanGetDamage->transform.Position().x < level.HorizontalExtendRight() - 15)
    StopWeaponMoving();
}

// Finds the rightmost defence whose left edge is at or left of the lift point. With the point at
// 10 and left edges at 3, 7 and 12, it gives the one at 7. The sort works on the level's own list,
// so its order changes for other users too; empty entries sort as x = 0 and are skipped.
EnemyGroundLoader::DefenceRef EnemyGroundLoader::DefenceInTheWay() const {
  std::vector<DefenceRef>& defences = InfoGameplayController::instance->groundDefences;
  std::ranges::sort(defences, {}, [](const DefenceRef& one) { return one ? one->transform.Position().x : 0; });
  for (auto one = defences.rbegin(); one != defences.rend(); ++one)
    if (*one && (*one)->CachedBounds().Min().x <= liftPoint->transform.Position().x) return *one;
  return nullptr;
}

bool EnemyGroundLoader::IsLiftWithin(float distance, const Transform& other) const {
  return Distance(Vector2(lift->transform.Position()), Vector2(other.Position())) < distance;
}

// Holds its own reference to the defence, because Shred clears the groundDefence field and the
// distance is still needed afterwards.
Routine EnemyGroundLoader::StartLiftLoad(DefenceRef defence) {
  groundDefence = defence;
  co_await Approach();
  if (!defence->isDestoyed) {  // a shot may have cleared the way meanwhile
    // The body to be lifted is expected on the defence's first child.
    Ref<Body> load = defence->transform.Child(0)->Get<Body>();
    co_await Lift(load);
    co_await Tip(load);
    co_await Shred(load);
    co_await PutLiftBack();
  }
  groundDefence = nullptr;
  startLifting = destroyGroundDefenceOnWeaponDestroyed = false;
  isDoneLifting = true;
  RestartMover(1);
  // A new lift is allowed only after the machine has come within 5 units of where this defence
  // stood.
  co_await Until([this, defence] { return IsLiftWithin(5, defence->transform); });
  co_await Until([this] { return IsLiftFree(); });
  isGroundDefenceOnWay = true;
  PlayDriver("Idle");
}

Routine EnemyGroundLoader::Approach() {
  destroyGroundDefenceOnWeaponDestroyed = false;
  PlayDriver("Lifting");
  liftMovingJoint->motor = {20, 10000};
  // All four must hold at the same moment: lift down, lift free, defence near, defence not
  // reviving. The machine keeps driving meanwhile.
  co_await Until([this] {
    return liftMovingJoint->Travel() >= liftMovingJoint->limits.upper && IsLiftFree() && startLifting &&
           !groundDefence->IsReviving();
  });
  // Leaves before the flag below is set, so a defence already destroyed is not scrapped a second
  // time.
  if (groundDefence->isDestoyed) co_return;
  groundDefence->DefenceUnfrozen();
  groundDefence->StopWorking();
  if (auto manned = groundDefence->Get<Part::IGroundDefenceWithCharacters>()) manned->MarkUnavailable();
  destroyGroundDefenceOnWeaponDestroyed = true;
  // The machine drives left, so this waits until the lift point has passed under the defence's
  // right end.
  co_await Until([this] {
    return groundDefence->extremeRightPoint->transform.Position().x >= liftPoint->transform.Position().x &&
           IsLiftFree();
  });
}

Routine EnemyGroundLoader::Lift(Ref<Body> load) {
  coverHingeJoint->motor = {80, motorLiftTorque};
  // Cleared before the stop, so that from here on StartWeaponMoving cannot set the machine going
  // under the load.
  isDoneLifting = false;
  for (const auto& part : groundDefence->defenceParts) part->object.SetTag(Tags::Untagged);
  groundDefence->DisableSimulatePhysicsPart();
  groundDefence->SetSortingLayersForPart();
  for (const Ref<SpriteRenderer>& look : load->GetAllBelow<SpriteRenderer>()) look->sortingLayer = "Default";
  load->SetSimulated(true);
  load->SetKind(BodyKind::Dynamic);
  load->SetLocks({});
  // Raised before the grip is added, so the joint holds the load at this height.
  load->transform.SetPosition(load->transform.Position() + Vector3(0, 0.7f));
  lift->Add<FixedJoint>().SetConnectedBody(load);
  liftMovingJoint->motor = {-20, motorLiftTorque};
  StopWeaponMoving();
  SoundsManager::PlaySound(loadingSound);
  // The lower limit is the top of the climb, as the slider's upper limit is at the ground.
  co_await Until([this] { return liftMovingJoint->Travel() <= liftMovingJoint->limits.lower; });
  co_await Checkpoint();
}

Routine EnemyGroundLoader::Tip(Ref<Body> load) {
  Ref<HingeJoint> hinge = lift->Get<HingeJoint>();
  // Slider and hinge take turns: one is switched off before the other takes over the lift.
  liftMovingJoint->SetEnabled(false);
  hinge->SetEnabled(true);
  hinge->motor = {80, motorLiftTorque};
  load->ApplyTorque(-25000);
  co_await Until([hinge] { return hinge->Angle() >= hinge->limits.upper; });
  co_await Checkpoint();
  // The grip is let go only at full tilt. The lift's collider goes off with it so the load can
  // slide away, and Shred turns it on again.
  Destroy(Ref<Component>(lift->Get<FixedJoint>()));
  lift->Get<Collider>()->SetEnabled(false);
  load->ApplyForce({500, 0});
  co_await Seconds(1);
  co_await Checkpoint();
}

Routine EnemyGroundLoader::Shred(Ref<Body> load) {
  lift->Get<Collider>()->SetEnabled(true);
  arrows->Play("Rotate");
  SoundsManager::PlaySound(shrederingSound);
  for (const Ref<ParticleSystem>& rubbish : rubbishParticles) rubbish->Play();
  load->object.SetLayer(Layers::Number("PartLayer 2"));
  moverTween = MoveXTo(load->transform, mainPart->transform.Position().x, 1);
  rotateShakeTween = ShakeRotation(load->transform, {0, 0, 10}, 3, {.fades = false});
  // A gravity scale of 1 becomes 0.2 with the default divider, so the load sinks slowly through
  // the shredder.
  load->SetGravityScale(load->GravityScale() / groundDefenceGravityScaleDivider);
  // Ends when the load is more than half a unit below the main part, or earlier if the defence is
  // destroyed by other means. With the main part at y = 3, that is below 2.5.
  co_await Until([this, load] {
    return groundDefence->isDestoyed || load->transform.Position().y + 0.5f < mainPart->transform.Position().y;
  });
  // Waits for the machine alone, so a dancing driver does not hold up the end of the shredding.
  co_await UntilMachineThaws();
  coverHingeJoint->motor.speed = -80;
  // The tweens move the load's transform, so they are ended before the defence is taken down.
  StopShredding();
  groundDefence->DefenceDestroyed();
  groundDefence->DeactivateDestroyedPart();
  // Both are cleared so that the machine's own end no longer touches this defence.
  groundDefence = nullptr;
  destroyGroundDefenceOnWeaponDestroyed = false;
  co_await Seconds(0.5f);
  co_await Checkpoint();
}

void EnemyGroundLoader::StopShredding() {
  moverTween.Kill();
  rotateShakeTween.Kill();
  for (const Ref<ParticleSystem>& rubbish : rubbishParticles) rubbish->Stop();
}

// Undoes Tip and Lift in reverse: hinge back to its lower limit, then the slider takes over and
// goes down to the ground.
Routine EnemyGroundLoader::PutLiftBack() {
  Ref<HingeJoint> hinge = lift->Get<HingeJoint>();
  hinge->motor = {-80, motorLiftTorque};
  co_await Until([hinge] { return hinge->Angle() <= hinge->limits.lower; });
  co_await Checkpoint();
  arrows->Play("None");
  hinge->SetEnabled(false);
  liftMovingJoint->SetEnabled(true);
  liftMovingJoint->motor = {20, motorLiftTorque};
  co_await Until([this] { return liftMovingJoint->Travel() >= liftMovingJoint->limits.upper; });
  co_await Until([this] { return IsLiftFree(); });
  // The drive restarts straight after this step, so frozen wheels are waited for here.
  co_await While([this] { return IsWheelFrozen(); });
}

// The parts are waited for one after another, not together. For the cover and the main part, being
// destroyed holds the routine just as ice does.
Routine EnemyGroundLoader::UntilMachineThaws() {
  co_await While([this] { return lift->Get<WeaponPart>()->IsFrozen(); });
  co_await While([this] { return coverHingeJoint->Get<WeaponPart>()->IsFrozenOrDestroyed(); });
  co_await While([this] { return mainPart->Get<WeaponPart>()->IsFrozenOrDestroyed(); });
}

Routine EnemyGroundLoader::Checkpoint() {
  co_await UntilMachineThaws();
  co_await While([this] { return IsDriverDancing(); });
}

bool EnemyGroundLoader::IsLiftFree() const { return !lift->Get<WeaponPart>()->IsFrozen() && !IsDriverDancing(); }

// Looks at the first crew member alone, so the list must not be empty.
bool EnemyGroundLoader::IsDriverDancing() const { return weaponCharacters.front()->IsPlayingForcedAnim(); }

bool EnemyGroundLoader::IsWheelFrozen() const {
  return std::ranges::any_of(partOfWheels, [](const auto& wheel) { return wheel->IsFrozen(); });
}

void EnemyGroundLoader::PlayDriver(std::string_view state) const {
  Animator& animator = *weaponCharacters.front()->AnimatorController();
  if (animator.HasState(state)) animator.Play(state);
}

Routine EnemyGroundLoader::ShootBarrel() {
  Ref<WeaponPart> part = cylinder->Get<WeaponPart>();
  Ref<SliderJoint> piston = cylinder->Get<SliderJoint>();
  steamParticle->Play();
  arrows->Play("Rotate");
  co_await Seconds(delayShootBarrel);
  co_await While([part] { return part->IsFrozen(); });
  // The machine may have been destroyed during the waits above, and a wreck does not fire.
  if (isDestroyed) co_return;
  piston->motor = {80, 10000};
  LoadProjectile();
  Shoot();
  arrows->Play("None");
  co_await Until([piston] { return piston->Travel() >= piston->limits.upper; });
  co_await While([part] { return part->IsFrozen(); });
  cylinder->Get<SpriteRenderer>()->OwnMaterial().SetNumber("_ClipDown", 1);
  co_await Seconds(0.5f);
  co_await While([part] { return part->IsFrozen(); });
  BlowOffParts();
}

void EnemyGroundLoader::LoadProjectile() {
  Global::LevelProjectileControll& pools = *LevelProjectileControl();
  // The special pool is asked by catapult name and projectile type; the common pool ignores the
  // configured type. If either gives nothing, Shoot has nothing to fire and the rest of the
  // sequence goes on.
  projectileBarrel = CheckAbilities(WeaponSpecialAbilities::SpecialProjectileOnly)
                         ? pools.GetSpecialProjectileFromAiPool(CatapultName(), projectileType)
                         : pools.GetProjectileFromAIPool();
  if (!projectileBarrel) return;
  projectileBarrel->SpawnProjectileAtCatapult(GameSide(), burrelSpawnPosition->transform, 1.5f);
  projectileBarrel->object.SetActive(true);
  OverrideProjectileData(*projectileBarrel);
}

void EnemyGroundLoader::OverrideProjectileData(Projectile::BaseProjectile& projectile) const {
  for (const auto& change : overrideData) projectile.ContactsDetector->damagesData->OverrideData(change);
}

void EnemyGroundLoader::Shoot() {
  // The field is emptied as the barrel is taken, so the same one cannot be fired again.
  if (auto barrel = std::exchange(projectileBarrel, nullptr))
    barrel->Shoot(Vector2(barrel->transform.Right()) * 500, true);
}

void EnemyGroundLoader::BlowOffParts() {
  for (const Ref<WeaponPart>& part : partForDestroy) {
    if (part->IsDestroyed()) continue;
    part->PartDestroyed(false);
    // Debris entries may be empty or have no body, and those get no push.
    for (const auto& piece : part->destroyedPart->particleList)
      if (Ref<Body> body = piece ? piece->Get<Body>() : nullptr) body->ApplyForce({1000, 0});
  }
}

void EnemyGroundLoader::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  if (object.IsActive()) StartRoutine(DelatDestroyWeapon());
}

Routine EnemyGroundLoader::DelatDestroyWeapon() {
  co_await Seconds(0.1f);
  // Checked a moment after each lost part. The machine counts as finished when all its weapons and
  // its lift are gone; several checks may pass, but WeaponDestroyed acts on the first.
  if (CheckAllWeaponsDestroyed() && lift->Get<WeaponPart>()->IsDestroyed()) WeaponDestroyed();
}

void EnemyGroundLoader::WeaponDestroyed() {
  if (isDestroyed) return;
  GroundWeaponGeneric::WeaponDestroyed();
  lifting.Stop();  // a wreck takes no defence
  StopShredding();
  // During the approach the flag is still false, so a defence not yet taken survives the machine.
  if (destroyGroundDefenceOnWeaponDestroyed) ScrapHeldDefence();
  isCatcheBubble = true;
}

void EnemyGroundLoader::OnBubbleStateChanged(bool state) {
  GroundWeaponGeneric::OnBubbleStateChanged(state);
  // Acts when the bubble ends. The defence in hand is scrapped whatever the flag says, even during
  // the approach.
  if (state) return;
  ScrapHeldDefence();
  StopWeaponMoving();
  lifting.Stop();
  // Ends the distance checks in OnFrame until the next spawn.
  isCatcheBubble = true;
}

void EnemyGroundLoader::ScrapHeldDefence() {
  if (!groundDefence) return;
  groundDefence->DefenceDestroyed();
  groundDefence->destroyedDefence->ForceDeactivate();
}

void EnemyGroundLoader::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  arrows->Play("None");
}

void EnemyGroundLoader::OnPartUnFrozen(WeaponPart& part) {
  // Modules are told even during a lift. The rest would set the machine moving under its load, so
  // it waits until the lift is done.
  for (const auto& module : listOfWeapons) module->OnPartUnFrozen(part);
  if (!isDoneLifting) return;
  GroundWeaponGeneric::OnPartUnFrozen(part);
  isGroundDefenceOnWay = true;
  if (object.IsActive()) RestartMover(1);
}

// When he thaws last, no part is left to start it again.
void EnemyGroundLoader::OnCharacterUnFrozen() {
  // Not during a lift, whose routine restarts the drive itself, and not at the tower, where the
  // machine has to stand.
  if (isDoneLifting && !isDestinationPointReached && object.IsActive()) RestartMover(1);
}

}  // namespace Logic::Weapon

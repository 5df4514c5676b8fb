/*
 * Carries a ground enemy through two stages: upright it comes with a pooled bomb, on its back it
 * bites and fires. SpawnWeapon resets the flags, motors and joints that the last life left behind.
 * Losing the launcher part, or standing on end too long, leads to Flip, which sets startFlipping;
 * TurnOver then throws the hull over until OnScarabFlipped sets isFlipped and swaps the wheels.
 * After that ClawsBiteProcess works the claws and raises isReadyToBite, which OnFrame turns into
 * Bite. Frost can interrupt this, so the thaw handler picks the motors from the same state.
 */
#include "game/enemies/units/ground/EnemyGroundScarab.h"

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/player/tower/Tower.h"
#include "game/projectiles/bombs/ScarabBombProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SliderJoint.h"
#include "runtime/physics/joints/WheelJoint.h"
#include "runtime/time/Time.h"

namespace Logic::Weapon {

void EnemyGroundScarab::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // Inactive children are included, so a feeler that is switched off at this moment is registered
  // too.
  for (const auto& feeler : GetAllBelow<ChildToParentCollision>(Inactive::Include)) feeler->AddBaseController(this);
}

void EnemyGroundScarab::SpawnWeapon() {
  // A startFlipping left over from the last life would make Flip return at once, and a leftover
  // isFlipped would keep OnScarabFlipped from swapping the wheels.
  isFlipped = startFlipping = isHeldDown = isReadyToBite = false;
  timeOffItsFeet = 0;
  GroundWeaponGeneric::SpawnWeapon();
  CallAfter(0.1f, Clock::Game, this, [this] { LoadProjectile(); });
  wheelWithStickmanJoint->motor = stickmanWheelMotorDefault;
  rocketLauncherJoint->motor = rocketLauncherMotorDefault;
  OpenClaws();
  // The cannons stay off while it is upright; ActivateRocketLauncher switches the same modules on
  // after the flip.
  for (const auto& module : listOfWeapons)
    if (dynamic_cast<UniversalWeapon::UniversalWeaponCannon*>(module.Get())) module->SetEnabled(false);
  LetClawsReachIn();
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendLeft());
  DriveOn(caterpillarWheels);
  // Has to follow OpenClaws, which leaves the status at Opening. A thaw treats Idle like Opening,
  // as it only asks whether the claws were closing.
  clawsStatus = ClawsStatus::Idle;
  // The handle must be emptied as well as stopped: OnPartUnFrozen takes an empty one to mean that
  // the arms have not been taken up in this life.
  if (biting) std::exchange(biting, {})->Stop();
  // OnBubbleStateChanged switches off the joints of the parts, so the wheel and slider joints are
  // switched on again for the new life.
  for (const auto& joint : GetAllBelow<WheelJoint>(Inactive::Include)) joint->SetEnabled(true);
  for (const auto& joint : GetAllBelow<SliderJoint>(Inactive::Include)) joint->SetEnabled(true);
}

// They would push it away from what they are to bite.
void EnemyGroundScarab::LetClawsReachIn() {
  InfoGameplayController& level = *InfoGameplayController::instance;
  Ref<Towers::Tower> tower = level.playerWeaponController ? level.playerWeaponController->GetTower() : nullptr;
  if (!tower) return;
  // Both claws ignore the same collider; a block or defence without one is passed over.
  auto ignore = [this](Ref<Collider> other) {
    if (!other) return;
    topClawJoint->Get<Collider>()->Ignore(*other);
    bottomClawJoint->Get<Collider>()->Ignore(*other);
  };
  for (const Ref<SceneObject>& block : level.towerParts)
    if (block) ignore(block->Get<Collider>());
  for (const auto& defence : level.groundDefences)
    if (defence && !defence->isDestoyed) std::ranges::for_each(defence->colliders, ignore);
}

// Keeps partOfWheels, which is asked about frost, in step with wheels, the objects handed to the
// mover. Changing one without the other would make OnScarabFlipped check wheels that do not drive.
void EnemyGroundScarab::DriveOn(const Parts& newWheels) {
  partOfWheels = newWheels;
  wheels.clear();
  for (const Ref<WeaponPart>& wheel : newWheels) wheels.push_back(wheel->object);
  unitGroundMoving->SetWheels(wheels);
}

void EnemyGroundScarab::StartWeaponMoving(float movePosition, float speedMultiplier) {
  GroundWeaponGeneric::StartWeaponMoving(movePosition, speedMultiplier);
  PlayCrew("Traffic");
}

// Without a bomb it flips when it runs into the tower.
void EnemyGroundScarab::LoadProjectile() {
  // The call comes 0.1 s after the spawn, and by then the scarab may be destroyed or switched off.
  if (isDestroyed || !object.IsActive()) return;
  Ref<Projectile::BaseProjectile> handed =
      LevelProjectileControl()->GetSpecialProjectileFromAiPool(CatapultName(), ProjectileType::ScarabBomb);
  // The cast gives null for an empty answer and for any other kind of projectile; the scarab then
  // goes without a bomb.
  loadedProjectile = dynamic_cast<Projectile::ScarabBombProjectile*>(handed.Get());
  if (!loadedProjectile) return;
  Projectile::ScarabBombProjectile& bomb = *loadedProjectile;
  WeaponDataLoader& data = *WeaponDataLoader::instance;
  bomb.healthMultiplier = data.GetEnemyHPMultiplier(CatapultName(), CatapultUpgrade());
  bomb.SpawnProjectileAtCatapult(::GameSide::AI, projectilePos, projectileScale);
  bomb.IsCanOutOfScreen = true;
  bomb.object.SetActive(true);
  bomb.transform.SetPosition(projectilePos->Position());
  bomb.Shoot({}, true);
  bomb.object.SetLayer(0);
  bomb.GetBelow<SpriteRenderer>()->order = -6064;
  bomb.IsOnGround = true;
  // The ram damage scales the multiplier already in force instead of replacing it: ram damage 1.5
  // with a runtime multiplier of 2 gives 3.
  Projectile::ProjectileDamagesData& damage = *bomb.ContactsDetector->damagesData;
  damage.SetTempSplashDamageMultiplier(data.GetRamDamage(CatapultName(), CatapultUpgrade()) *
                                       damage.SplashDamageMultiplierRuntime());
  // Marks whose bomb this is. HasBomb relies on it, so without this line the scarab would never
  // detonate or return its bomb.
  bomb.relatedScarab = this;
}

// Its bomb may have gone back to the pool, and on to another scarab.
bool EnemyGroundScarab::HasBomb() const {
  // The last test keeps this scarab from setting off or returning a bomb that has since been given
  // to another.
  return loadedProjectile && loadedProjectile->object.IsActive() && loadedProjectile->relatedScarab.Get() == this;
}

void EnemyGroundScarab::ReturnBombToPool() {
  if (HasBomb()) loadedProjectile->ReturnToPool();
}

void EnemyGroundScarab::OnDetectChildCollision2D(SceneObject& child, const Contact& contact) {
  if (!contact.object || isDestroyed) return;
  if (contact.object->HasTag(Tags::Ground)) {
    // Past its side is enough when it touches the ground: tilted by 100 degrees, uprightness is
    // about -0.17 and it counts as landed, while TurnOver alone would wait for -0.95.
    if (Uprightness() < 0) OnScarabFlipped();  // without a wheel it drags its nose
    return;
  }
  if (!contact.object->HasTag(Tags::TowerPart) && !contact.object->HasTag(Tags::PlayerPetPart)) return;
  // Only the listed detector parts set off the loss of the launcher; other children may touch the
  // tower or a pet without effect.
  bool isDetector = std::ranges::any_of(towerDetectors, [&](const auto& part) { return &part->object == &child; });
  if (isDetector && !rocketLauncherPart->IsDestroyed()) rocketLauncherPart->PartDestroyed(false);
}

void EnemyGroundScarab::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  // This runs for the loss of other parts too, so the flags keep a later loss from flipping it
  // again once the launcher is gone. In a bubble it does not flip at all.
  if (!rocketLauncherPart->IsDestroyed() || isFlipped || startFlipping || WeaponController()->isImprisonedInBubble)
    return;
  EffectManager::PlayEffect(EffectManager::EffectsType::Explosion, rocketLauncherPart->transform.Position(), 3);
  // Flip comes before the detonation, so startFlipping is already set when the blast acts, and a
  // second Flip would return at once.
  Flip();
  if (HasBomb()) loadedProjectile->DetonateProjectile();
}

void EnemyGroundScarab::Flip() {
  if (startFlipping || WeaponController()->isImprisonedInBubble) return;
  // Set before the claws are broken: should their loss lead back into PartDestroyed, it finds the
  // flip under way and stops there.
  startFlipping = true;
  for (const Ref<WeaponPart>& claw : pushingClaws)
    if (claw && !claw->IsDestroyed()) claw->PartDestroyed(false);
  // Arms the throw. TurnOver uses up this flag for a single impulse, or leaves it set for as long
  // as frost holds the moving parts.
  isHeldDown = true;
  TurnOver();
  // A frozen wheel is left alone here; OnPartUnFrozen gives it this motor once startFlipping is
  // set.
  if (!wheelStickmanPart->IsFrozen()) wheelWithStickmanJoint->motor = stickmanWheelMotorFlipped;
}

// Frost holds it down, or stops it halfway; with the thaw it is thrown over anew. If its crew could not take up arms
// when it landed, they do as soon as they can.
void EnemyGroundScarab::TurnOver() {
  if (!startFlipping || isFlipped || isDestroyed) return;
  float uprightness = Uprightness();
  // -0.95 is reached within about 18 degrees of lying flat on its back. If the crew is not free,
  // OnScarabFlipped changes nothing and the next frame tries again.
  if (uprightness < -0.95f) return OnScarabFlipped();
  // The impulse shrinks with the turn still to go. With flipForce -28000 it is -28000 when upright
  // (1), -14000 on its side (0) and -1400 at -0.9. The exchange makes sure it is given once per
  // arming, not each frame.
  if (unitGroundMoving->IsAnyPartForMoveFrozen())
    isHeldDown = true;
  else if (std::exchange(isHeldDown, false))
    weaponParts.front()->GetRigidbody()->ApplySpinImpulse(flipForce * (1 + uprightness) / 2);
}

// A blast can set it on end, and so can its own flip when it rolls on: it would stand for good and harm nobody.
void EnemyGroundScarab::GetOffItsTail() {
  // An uprightness between -0.5 and 0.5 means a tilt of 60 to 120 degrees. One frame outside these
  // conditions sets the timer back to 0, so only 2.5 s without a break count.
  bool isOffItsFeet = !isDestroyed && ((startFlipping && !isFlipped) || std::abs(Uprightness()) < 0.5f);
  timeOffItsFeet = isOffItsFeet ? timeOffItsFeet + Time::frame : 0;
  if (timeOffItsFeet < 2.5f) return;
  // Starting over gives each attempt another 2.5 s to work before the next.
  timeOffItsFeet = 0;
  // Already landed, it needs only a push; in the middle of a flip the throw is armed again, and
  // TurnOver carries it out; otherwise the whole flip begins.
  if (isFlipped)
    FallOnItsBack();
  else if (startFlipping)
    isHeldDown = true;
  else
    Flip();
}

// From where it stands on end, whichever way is the shorter.
void EnemyGroundScarab::FallOnItsBack() {
  // Nothing is lost by leaving: the timer runs again, and the next attempt follows 2.5 s later.
  if (unitGroundMoving->IsAnyPartForMoveFrozen()) return;
  Body& hull = *weaponParts.front()->GetRigidbody();
  // Half the flip force, with its sign taken from the shortest way to 180 degrees: at 100 the
  // difference is +80 and the impulse +14000, at 260 it is -80 and the impulse -14000.
  hull.ApplySpinImpulse(std::copysign(flipForce / 2, DeltaAngle(hull.transform.Angle(), 180)));
}

// The height of the hull's up vector, which is the cosine of its tilt: 1 upright, 0 on its side.
// The hull must therefore be the first of weaponParts.
float EnemyGroundScarab::Uprightness() const { return weaponParts.front()->transform.Up().y; }

void EnemyGroundScarab::OnScarabFlipped() {
  // Both TurnOver and the ground contact call this, so isFlipped lets the change happen once per
  // life.
  if (isFlipped || !IsCrewFree()) return;
  unitGroundMoving->ChangeMotorSpeed(0);
  DriveOn(secondWheels);
  isFlipped = true;
  // With a claw frozen the arms wait; OnPartUnFrozen takes them up when no claw is frozen any
  // more.
  if (!IsClawsFrozen()) TakeUpArms();
  // DriveOn has already replaced partOfWheels, so this asks about the new wheels. One frozen wheel
  // leaves the speed at 0.
  if (std::ranges::none_of(partOfWheels, [](const auto& wheel) { return wheel->IsFrozen(); }))
    unitGroundMoving->ChangeMotorSpeed(InitialMovingSpeed());
}

// Must run once per life, as each call starts another bite routine. The callers see to it through
// isFlipped and the empty biting handle.
void EnemyGroundScarab::TakeUpArms() {
  ActivateClaws();
  ActivateRocketLauncher();
  biting = StartRoutine(ClawsBiteProcess());
}

void EnemyGroundScarab::ActivateClaws() {
  topClawJoint->motor = topClawMotorFlipped;
  bottomClawJoint->motor = bottomClawMotorFlipped;
  // Remembered so that a claw thawed halfway goes on closing instead of opening.
  clawsStatus = ClawsStatus::Closing;
}

void EnemyGroundScarab::OpenClaws() {
  topClawJoint->motor = topClawMotorDefault;
  bottomClawJoint->motor = bottomClawMotorDefault;
  clawsStatus = ClawsStatus::Opening;
}

void EnemyGroundScarab::ActivateRocketLauncher() {
  rocketLauncherJoint->motor = rocketLauncherMotorFlipped;
  for (const auto& module : listOfWeapons) {
    if (!dynamic_cast<UniversalWeapon::UniversalWeaponCannon*>(module.Get())) continue;
    module->StartWeaponRecharge(false);
    module->SetEnabled(true);
  }
}

// One round waits out the recharge, opens the claws, closes them and reports a bite. The waits on
// frost and crew are repeated because either may change during the wait before.
Routine EnemyGroundScarab::ClawsBiteProcess() {
  do {
    co_await Until([this] { return IsCrewFree(); });
    co_await Seconds(clawsBiteRechargeTime);
    co_await Until([this] { return IsCrewFree(); });
    if (isGameEnded) co_return;
    co_await While([this] { return IsClawsFrozen(); });
    PlayCrew("Attack");
    OpenClaws();
    co_await Until([this] { return IsClawsOpened(); });
    ActivateClaws();
    co_await While([this] { return IsClawsFrozen(); });
    co_await Until([this] { return IsClawsClosed(); });
    co_await While([this] { return IsClawsFrozen(); });
    // Only a signal: OnFrame does the biting, and drops the signal if the scarab is destroyed by
    // then.
    isReadyToBite = true;
  } while (!isGameEnded);
}

void EnemyGroundScarab::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  // Goes before TurnOver, so a throw armed here is carried out in the same frame.
  GetOffItsTail();
  TurnOver();
  // One lost claw is enough for IsClawsDestroyed; the weapons must all be gone.
  if (!isDestroyed && CheckAllWeaponsDestroyed() && IsClawsDestroyed()) WeaponDestroyed();
  if (std::exchange(isReadyToBite, false) && !isDestroyed) Bite();
}

void EnemyGroundScarab::Bite() {
  InfoGameplayController& level = *InfoGameplayController::instance;
  auto isWithin = [this](float reach, const Component& prey) {
    return Distance(Vector2(prey.transform.Position()), Vector2(bottomClawJoint->transform.Position())) < reach;
  };
  // Reach is measured from the bottom claw. A tower within 10 units takes the bite alone, as the
  // return skips the defences.
  if (Ref<Towers::Tower> tower = level.playerWeaponController->GetTower(); tower && isWithin(10, *tower)) {
    Ref<InitController> game = InitController::instance;
    // Stays 1 unless a simplified level lowers or raises it: a multiplier of 0.5 turns 500 damage
    // into 250.
    float factor = game && game->IsLevelSimplified() ? game->SimplifiedDamageMultiplier() : 1;
    tower->RadiusDamage(bitePosition->Position(), biteMaxDamage * factor, biteEffectiveRadius, 1000, false);
    EffectManager::PlayCameraShakeEffect(1, 100, 100);
    EffectManager::PlayEffect(EffectManager::EffectsType::DemolisherHit, bitePosition->Position(), 1.5f);
    return SoundsManager::PlaySound("EnemyGroundScarab_clawsattack");
  }
  // Takes the first defence in the list within 7 units, which need not be the nearest.
  auto prey = std::ranges::find_if(level.groundDefences, [&](const auto& one) { return one && isWithin(7, *one); });
  if (prey != level.groundDefences.end()) (*prey)->DefenceHitted(biteMaxDamage);
}

void EnemyGroundScarab::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  // A motor at speed 0 holds the frozen claw where it is, rather than letting it swing loose.
  for (const Ref<HingeJoint>& claw : {topClawJoint, bottomClawJoint})
    if (&claw->object == &part.object) claw->motor = {0, 100000};
}

void EnemyGroundScarab::OnPartUnFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartUnFrozen(part);
  bool closes = clawsStatus == ClawsStatus::Closing;
  if (&part.object == &topClawJoint->object) topClawJoint->motor = closes ? topClawMotorFlipped : topClawMotorDefault;
  if (&part.object == &bottomClawJoint->object)
    bottomClawJoint->motor = closes ? bottomClawMotorFlipped : bottomClawMotorDefault;
  // Makes up for the arms that OnScarabFlipped had to put off; a filled handle shows they were
  // taken up already.
  if (isFlipped && !biting && !IsClawsFrozen() && !isDestroyed) TakeUpArms();
  if (startFlipping) wheelWithStickmanJoint->motor = stickmanWheelMotorFlipped;
}

void EnemyGroundScarab::OnBubbleStateChanged(bool state) {
  if (state) return;
  for (const Ref<WeaponPart>& part : weaponParts)
    for (const Ref<Joint>& joint : part->GetAll<Joint>()) joint->SetEnabled(false);
}

void EnemyGroundScarab::WeaponDestroyed() {
  GroundWeaponGeneric::WeaponDestroyed();
  if (HasBomb()) loadedProjectile->DetonateProjectile();
}

void EnemyGroundScarab::PlayCrew(std::string_view state) const {
  Animator& animator = *weaponCharacters.front()->AnimatorController();
  // A crew without this state keeps its present animation.
  if (animator.HasState(state)) animator.Play(state);
}

bool EnemyGroundScarab::IsCrewFree() const {
  return !weaponCharacters.front()->IsFrozen() && !weaponCharacters.front()->IsPlayingForcedAnim();
}

bool EnemyGroundScarab::IsClawsDestroyed() const {
  return std::ranges::any_of(clawParts, [](const auto& claw) { return claw && claw->IsDestroyed(); });
}

bool EnemyGroundScarab::IsClawsFrozen() const {
  return std::ranges::any_of(clawParts, [](const auto& claw) { return claw && claw->IsFrozen(); });
}

bool EnemyGroundScarab::IsClawsOpened() const {
  // Opening lowers the top angle and raises the bottom one: with the defaults, 160 and 190 count
  // as open. Between the open and closed limits neither test holds. Both lists need two entries,
  // or at() throws.
  return topClawJoint->transform.LocalAngle() <= biteOpenClawsAngle.at(0) &&
         bottomClawJoint->transform.LocalAngle() >= biteOpenClawsAngle.at(1);
}

bool EnemyGroundScarab::IsClawsClosed() const {
  return topClawJoint->transform.LocalAngle() >= biteCloseClawsAngle.at(0) &&
         bottomClawJoint->transform.LocalAngle() <= biteCloseClawsAngle.at(1);
}

}  // namespace Logic::Weapon

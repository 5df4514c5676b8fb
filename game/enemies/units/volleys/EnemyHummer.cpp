/*
 * Adds the crew, barrels and sounds to a rotating weapon whose turning comes from its base class.
 * StartShooting runs ShootDelay, which begins the turn, shows the lever push and after 0.3 seconds
 * sets the crew pulling. ShootStep then sounds the blow for a spoon that can throw, and
 * WeaponShooted loads the next barrels. Dances stop the animation, and the death handlers set it
 * going again.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/volleys/EnemyRotateBase.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon::Rotate {

// A wheel of mallets that knock barrels at the player. Its crew starts each turn with a lever.
class EnemyHummer : public EnemyRotateBase {
 public:
  std::vector<Ref<Body>> partsWithKinematicRigidbody;
  FIELDS(EnemyHummer, EnemyRotateBase, partsWithKinematicRigidbody)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void ShootStep(int spoonIndex) override;
  void WeaponShooted() override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;

 protected:
  bool IsCrewDancing() const override;
  Ref<Projectile::BaseProjectile> BorrowProjectile() override;
  void LoadProjectiles() override;
  void StartShooting() override { StartRoutine(ShootDelay()); }

 private:
  Routine ShootDelay();
  void LetLeaderMove();
};

void EnemyHummer::SpawnWeapon() {
  EnemyRotateBase::SpawnWeapon();
  // The order matters: a body found in both groups must end up kinematic.
  SetLaunchersKind(BodyKind::Dynamic);
  for (const Ref<Body>& part : partsWithKinematicRigidbody) part->SetKind(BodyKind::Kinematic);
}

// The first man speaks for the whole crew.
bool EnemyHummer::IsCrewDancing() const { return weaponCharacters.front()->IsPlayingForcedAnim(); }

Ref<Projectile::BaseProjectile> EnemyHummer::BorrowProjectile() {
  return LevelProjectileControl()->GetSpecialProjectileFromAiPool(CatapultName());
}

void EnemyHummer::LoadProjectiles() {
  EnemyRotateBase::LoadProjectiles();
  // Slots may be empty and barrels may lack a collider, so both are asked for before it is
  // switched on.
  for (const auto& barrel : loadedProjectiles)
    if (barrel && barrel->physicCollider) barrel->physicCollider->SetEnabled(true);
}

Routine EnemyHummer::ShootDelay() {
  BeginTurn();
  for (const auto& man : weaponCharacters) {
    Ref<Animator> pose = man->AnimatorController();
    // Men without an animator, or whose controller has no such flag, are passed over; the sound
    // plays once for each man who does push.
    if (!pose || !pose->Has("IsIdle", AnimationController::Kind::Truth)) continue;
    pose->Set("IsIdle", false);
    SoundsManager::PlaySound("LeverPush");
  }
  co_await Seconds(0.3f);
  // The wheel may have been destroyed in the 0.3 seconds, and then nobody must start pulling.
  if (isDestroyed) co_return;
  for (const auto& man : weaponCharacters) man->SetAnimatorBoolParam("IsIdle", true);
  SoundsManager::PlaySound("HummerRotate");
  SetCrewPulling();
}

void EnemyHummer::ShootStep(int spoonIndex) {
  // Asked before the base's step, which may use up the barrel.
  if (CanThrow(spoonIndex)) SoundsManager::PlaySound("BarrelPunch");
  EnemyRotateBase::ShootStep(spoonIndex);
}

void EnemyHummer::WeaponShooted() {
  EnemyRotateBase::WeaponShooted();
  // A wheel destroyed by then takes no new barrels.
  if (!isDestroyed) LoadProjectiles();
}

void EnemyHummer::OnPartFrozen(WeaponPart& /*part*/) {
  // Only frost on rotateVal ends the sound; a frozen mallet alone lets it play on.
  if (rotateVal->IsFrozen()) SoundsManager::StopSound("HummerRotate");
}

void EnemyHummer::OnCharacterBeganDansing(Character::CharacterBase& character) {
  EnemyRotateBase::OnCharacterBeganDansing(character);
  // Holds the animation still until the dance ends, when the speed goes back to 1.
  animatorController->speed = 0;
}

void EnemyHummer::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  EnemyRotateBase::OnCharacterFinishedDansing(character);
  animatorController->speed = 1;
}

void EnemyHummer::CharacterKilled(Character::CharacterBase& character) {
  EnemyRotateBase::CharacterKilled(character);
  LetLeaderMove();
  character.ReleaseWeaponParts();
}

void EnemyHummer::WeaponDestroyed() {
  EnemyRotateBase::WeaponDestroyed();
  LetLeaderMove();
}

// Both callers run it after their base step, so the speed of 1 stands whatever that step left. A
// front man without an animator is passed over.
void EnemyHummer::LetLeaderMove() {
  if (Ref<Animator> pose = weaponCharacters.front()->AnimatorController()) pose->speed = 1;
}

}  // namespace Logic::Weapon::Rotate

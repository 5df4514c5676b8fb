/*
 * Runs a group of characters as one: they run, jump when the feet leave a platform, land on the
 * ground and run on to the right until they are past the edge or destroyed. Reports from the bound
 * detectors switch the state between Run and Jump, and the first character speaks for the whole
 * group. Frost, the loss of a critical part and escape all end in WeaponDestroyed. SpawnWeapon
 * must reset the flags, since several of them let a thing happen once a life.
 */
#include "game/enemies/units/soldiers/EnemyExtraSecret1.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/frost/FrozenPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/units/soldiers/Detectors.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/Renderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/FixedJoint.h"

namespace Logic::Weapon {

// The list must not be empty.
Character::CharacterBase& EnemyExtraSecret1::Runner() const { return *characters.front(); }

void EnemyExtraSecret1::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  EnemyCharacter::InitializeWeapon(projectileControl, controller);
  Detectors::Bind(this, childToParentCollision);
}

void EnemyExtraSecret1::SpawnWeapon() {
  EnemyCharacter::SpawnWeapon();
  fallGold->SetActive(false);
  WeaponController()->IsSelfDestructs = isFallOnGround = wasFrozen = false;
  island->SetActive(true);
  for (const auto& character : characters) character->SetUpgradeState(CatapultName(), CatapultUpgrade());
  for (const auto& detector : childToParentCollision) detector->object.SetActive(true);
  StartOver();
}

void EnemyExtraSecret1::StartOver() {
  isGoldFall = isWeaponShow = false;
  state = State::Run;
  Runner().AnimatorController()->Set("Speed", 1);
  SetAnimation("Run");
  Face(false);
  goldFixer->SetEnabled(true);
}

void EnemyExtraSecret1::SetAnimation(const std::string& name) {
  for (const auto& character : characters) Detectors::PlayAndRemember(*character, name);
}

void EnemyExtraSecret1::Face(bool right) {
  for (const auto& character : characters) {
    Vector3 scale = character->transform.LocalScale();
    // Only the sign changes, so repeated calls are harmless: a width of -1.5 becomes 1.5 to the
    // right and -1.5 to the left.
    scale.x = right ? std::fabs(scale.x) : -std::fabs(scale.x);
    character->transform.SetLocalScale(scale);
  }
}

void EnemyExtraSecret1::OnFrame() {
  if (!WeaponController() || isDestroyed) return;
  if (Runner().transform.Position().x > InfoGameplayController::instance->HorizontalExtendRight() + 10) {
    // Set before the destruction, because DropGold reads it and shows no gold for a runner who got
    // away.
    WeaponController()->IsSelfDestructs = true;
    WeaponDestroyed();
  }
  // Done once, on the first frame with an active parent: left of the offset or on it they face
  // right, beyond it left.
  if (parent->IsActive() && !std::exchange(isWeaponShow, true))
    Face(parent->transform.LocalPosition().x <= offsetCentreCamera);
}

void EnemyExtraSecret1::OnExitChildTrigger2D(SceneObject& child, Collider& other) {
  if (isDestroyed || IsJumped() || !Detectors::IsAtFeet(child) || !other.object.HasTag(Tags::Platform)) return;
  // In a bubble or during a forced animation the feet may leave the platform without a jump.
  if (WeaponController()->isImprisonedInBubble || Runner().IsPlayingForcedAnim()) return;
  state = State::Jump;
  island->SetActive(false);
  SetAnimation("Jump1");
}

void EnemyExtraSecret1::OnDetectChildTrigger2D(SceneObject& child, Collider& other) {
  if (!IsJumped() || !other.object.HasTag(Tags::Ground)) return;
  // Noted before the checks below, since FallFrozen reads it. Frozen, a touch by any bound
  // detector destroys the unit; otherwise only the feet can land.
  isFallOnGround = true;
  if (Runner().IsFrozen()) return WeaponDestroyed();
  if (isDestroyed || !Detectors::IsAtFeet(child)) return;
  state = State::Run;
  Face(true);
  SetAnimation("Run");
  // Puts the runner on the top edge of the ground, however deep the trigger had sunk in when it
  // reported.
  Runner().transform.SetPosition({Runner().transform.Position().x, other.Bounds().Max().y, 0});
}

void EnemyExtraSecret1::OnDetectChildCollision2D(SceneObject& child, const Contact& contact) {
  if (!Detectors::IsAtFeet(child) && contact.object && contact.object->HasTag(Tags::Ground) && Runner().IsFrozen())
    WeaponDestroyed();
}

void EnemyExtraSecret1::OnPartFrozen(WeaponPart& part) {
  // Shared with OnCharacterFrozen, so whichever report comes first does the work. It goes up
  // before FallFrozen, which freezes parts itself; a report coming back from them ends here.
  if (std::exchange(wasFrozen, true)) return;
  EnemyCharacter::OnPartFrozen(part);
  FallFrozen();
}

void EnemyExtraSecret1::OnCharacterFrozen() {
  if (std::exchange(wasFrozen, true)) return;
  EnemyCharacter::OnCharacterFrozen();
  FallFrozen();
}

void EnemyExtraSecret1::FallFrozen() {
  for (const auto& character : characters) {
    // The animator goes off first, or it would go on posing the limbs that the ragdoll should let
    // fall.
    character->AnimatorController()->SetEnabled(false);
    character->ActivateRagdoll();
  }
  // Once the group has reached the ground, the remaining parts are not frozen as well.
  if (!isFallOnGround)
    for (const Ref<WeaponPart>& part : weaponParts) {
      part->Freeze(10);
      if (part->FrozenPart()) part->FrozenPart()->SetMaskInteraction(MaskInteraction::None);
    }
  WeaponDestroyed();
}

void EnemyExtraSecret1::OnBubbleStateChanged(bool isReleased) {
  if (isReleased) return;
  // Once caught, the parts are left to physics; those already destroyed are passed over.
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part && !part->IsDestroyed()) part->GetRigidbody()->SetKind(BodyKind::Dynamic);
}

void EnemyExtraSecret1::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
}

void EnemyExtraSecret1::CharacterKilled(Character::CharacterBase& character) {
  EnemyCharacter::CharacterKilled(character);
  DropGold();
}

void EnemyExtraSecret1::WeaponDestroyed() {
  EnemyCharacter::WeaponDestroyed();
  // Skipped if the runner's death is what led here. Gold may be asked for both by CharacterKilled
  // and below, and isGoldFall lets it through once.
  if (!Runner().IsKilled()) Runner().CharacteKilled();
  DropGold();
  island->SetActive(false);
  goldFixer->SetEnabled(false);
}

// Only for the eye: the level pays when it hears of the kill.
void EnemyExtraSecret1::DropGold() {
  // An escape returns before the flag is touched; otherwise the first call sets it and later ones
  // stop here until StartOver clears it.
  if (WeaponController()->IsSelfDestructs || std::exchange(isGoldFall, true)) return;
  int gold = WeaponDataLoader::instance->GetGoldForDestroyUpgradeLevel(CatapultName(), CatapultUpgrade());
  EffectManager::PlayPopUpTextEffect(goldFallPoint->Position(), 0.05f, std::to_string(gold), 3);
  fallGold->SetActive(true);
}

}  // namespace Logic::Weapon

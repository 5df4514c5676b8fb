// A stickman who dances, gropes about blindly, or cheers.
#include "game/characters/CharacterPart.h"
#include "game/characters/ICanJumpCharacter.h"
#include "game/characters/ICrewRules.h"
#include "game/combat/part/WeaponPart.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/framework/mixed/IMixWeaponSubcontroller.h"
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace Logic::Character {

// Begin adds this once and Stop takes it off again, both only under isDancingSortingOrderOffset,
// so the parts end where they began: 5 becomes 35, then 5.
constexpr int dancingOrderOffset = 30;

// Listeners hear of the request before it is judged, so they are told even of one that
// RefusesForcedAnim turns down. Once accepted, the order is: note the old state, step aside, swap
// the controller, then tell the weapon.
void CharacterBase::BeginCharacterForcedAnim(CharacterAnimType characterAnimType, const std::string& danceName) {
  ForceAnimatonStartRequested(*this);
  if (RefusesForcedAnim(characterAnimType)) return;
  bool wasWorking = !IsPlayingForcedAnim();
  animType = characterAnimType;
  currentForceAnimationName = danceName;

  // From one forced animation to the next, what he will return to stays as it is.
  if (wasWorking) {
    // These two are what StopCharacterForcedAnim gives back. They must be read before PlayShared,
    // which swaps the controller and sets the speed to 1.
    OldAnimatorState = Animator::Hash(animatorController->State());
    lastAnimatorSpeed = animatorController->speed;
    // Local places are noted before the step below, so ReturnHeldPieces can put the pieces back
    // exactly.
    for (const Ref<WeaponPart>& piece : GetAllBelow<WeaponPart>())
      heldPieces.emplace_back(piece->transform, piece->transform.LocalPosition());
    // The weapon pieces hang below him and would be carried along by his step. Taking the same
    // offset off their positions makes up for it.
    Vector3 offset = StepAsideToDance();
    for (const auto& [piece, place] : heldPieces) piece->SetPosition(piece->Position() - offset);
    if (isDancingSortingOrderOffset) ShiftSortingOrders(dancingOrderOffset);
  }
  HideHolder();
  // PlayShared starts a state only on an enabled animator, so this has to come first.
  animatorController->SetEnabled(true);
  PlayShared(animType, danceName);
  TellWeaponOfDance(true);
}

// Asking for the animation that already plays is refused too, so it doesn't start over. A parent
// weapon that is null or no ICrewRules skips the crew's veto, and likewise the jumper's.
bool CharacterBase::RefusesForcedAnim(CharacterAnimType type) const {
  if (IsWeaponInBubble() || type == animType || isKilled || isEscaping || isFrozen) return true;
  if (isIgnoreDancing && (type == CharacterAnimType::Dancing || type == CharacterAnimType::Blind)) return true;
  auto* rules = dynamic_cast<ICrewRules*>(parentWeapon.Get());
  if (rules && rules->ForbidsForcedAnimStart()) return true;
  auto* jumper = dynamic_cast<ICanJumpCharacter*>(parentWeapon.Get());
  // On his default parent he is refused only while jumped. On another parent he is also refused as
  // long as the last jump time is 0, but a time of 3.2 lets him through.
  return jumper && (jumper->IsJumped() || (!jumper->IsDefaultParent() && jumper->LastJumpTime() == 0));
}

// Gives the length of his step.
Vector3 CharacterBase::StepAsideToDance() {
  bool isOnVehicle =
      dynamic_cast<IFlyingWeapon*>(parentWeapon.Get()) || dynamic_cast<IGroundWeapon*>(parentWeapon.Get());
  bool tiltsWithVehicle = isOnVehicle && isDancingRotate;
  // He is set upright unless the tilt is forced, or he rides a vehicle with isDancingRotate and
  // stands below a WeaponPart. The angle used further down is read after this, so it may be the
  // upright one.
  if (!isForceDancingRotate && !(tiltsWithVehicle && GetAbove<WeaponPart>())) transform.SetRotation({});

  Vector3 offset = dancingPositionOffset;
  if (tiltsWithVehicle || isForceDancingRotate) {
    // Each axis of the offset is scaled by the matching part of the direction: an offset of (0.5,
    // 1) with a direction of (0.8, 0.6) gives (0.4, 0.6). Depth is dropped to 0.
    Vector2 tilt = ::Direction(transform.Angle());
    offset = {offset.x * tilt.x, offset.y * tilt.y, 0};
  }
  // One who already stands at his dancing place, within a hair for rounding, is not moved a second
  // time.
  if (Distance(transform.LocalPosition(), initialPosition + offset) >= 1e-5f)
    transform.SetLocalPosition(transform.LocalPosition() + offset);
  return offset;
}

void CharacterBase::StopCharacterForcedAnim(CharacterAnimType characterAnimType) {
  ForceAnimatonEndRequested(*this);
  // Only the animation now playing can be stopped, and a killed, escaping or frozen man keeps his.
  // That is why SetUnfrozen clears isFrozen before it comes here.
  if (characterAnimType != animType || isKilled || isEscaping || isFrozen) return;
  if (characterAnimType == CharacterAnimType::Dancing && isIgnoreDancing) return;
  if (weaponControlHolder) weaponControlHolder->SetActive(true);
  auto* rules = dynamic_cast<ICrewRules*>(parentWeapon.Get());
  if (rules && rules->ForbidsForcedAnimStop()) return;

  animType = CharacterAnimType::Default;
  // The noted state belongs to the old controller, so that must be back before HasState and Play
  // are asked for it.
  animatorController->controller = oldAnimController;
  if (object.IsActive() && animatorController->HasState(OldAnimatorState)) animatorController->Play(OldAnimatorState);
  if (isDancingSortingOrderOffset) ShiftSortingOrders(-dancingOrderOffset);
  // A noted speed of -1 counts as none, and he goes on at the normal 1.
  animatorController->speed = lastAnimatorSpeed == -1 ? 1 : lastAnimatorSpeed;
  ResetPosition();
  ReturnHeldPieces();
  TellWeaponOfDance(false);
}

void CharacterBase::StopAllCharacterForcedAnim() {
  using enum CharacterAnimType;
  // At most one of the four can match animType. After it has stopped, animType is Default and the
  // other calls only raise their request event.
  for (CharacterAnimType type : {CharacterAnimType::Jump, Victory, Dancing, Blind}) StopCharacterForcedAnim(type);
}

void CharacterBase::ReturnHeldPieces() {
  // The list is emptied before the loop, so a set of places is used once and the next dance starts
  // with a fresh one. Pieces that are gone or no longer hang below him are left alone.
  for (const auto& [piece, place] : std::exchange(heldPieces, {}))
    if (piece && piece->IsBelow(transform)) piece->SetLocalPosition(place);
}

void CharacterBase::ShiftSortingOrders(int by) {
  for (const Ref<CharacterPart>& part : partList) part->ShiftSortingOrder(by);
}

// A vehicle stands still while its crew dances, unless it is a boss.
void CharacterBase::TellWeaponOfDance(bool begins) {
  // For a boss this is null, so his vehicle is neither paused nor released.
  auto* vehicle = CheckIfBoss() ? nullptr : dynamic_cast<IGroundWeapon*>(parentWeapon.Get());
  auto* submodule = dynamic_cast<Weapon::IMixWeaponSubcontroller*>(parentWeapon.Get());
  Ref<Weapon::WeaponGeneric> main;
  // A submodule of a mixed weapon has a main controller above it, which hears of the dance as well
  // as the submodule itself.
  if (submodule) main = submodule->MainController();
  if (begins) {
    if (vehicle) vehicle->PauseWeaponMoving();
    if (main) main->OnCharacterBeganDansing(*this);
    parentWeapon->OnCharacterBeganDansing(*this);
  } else {
    // His own weapon learns that the dance is over before the vehicle may move again.
    parentWeapon->OnCharacterFinishedDansing(*this);
    if (vehicle) vehicle->UnPauseWeaponMoving();
    if (main) main->OnCharacterFinishedDansing(*this);
  }
}

// This leaves animType alone and notes nothing to return to, so StopCharacterForcedAnim doesn't
// take it for a forced Victory.
void CharacterBase::VictoryAnim() {
  if (!object.IsActive() || !animatorController || !animatorController->Enabled() || isFrozen || isEscaping) return;
  Vector3 scale = transform.LocalScale();
  // Only the sign of x changes, which mirrors him and keeps his size: (1, 1, 1) becomes (-1, 1,
  // 1).
  if (TurnsRoundToCheer()) transform.SetLocalScale({-scale.x, scale.y, scale.z});
  PlayShared(CharacterAnimType::Victory, "Victory" + std::to_string(Random::Shared().Range(1, 4)));
}

void CharacterBase::PlayShared(CharacterAnimType type, const std::string& state) {
  // The controller is changed first because the state is looked up in it. With the animator off,
  // the controller and speed still change but nothing is played.
  animatorController->controller = Global::AnimationManager::instance->GetAnimatorControllerByType(type);
  if (animatorController->Enabled()) animatorController->Play(state);
  animatorController->speed = 1;
}

}  // namespace Logic::Character

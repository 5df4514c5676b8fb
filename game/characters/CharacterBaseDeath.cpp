// How a stickman leaves his weapon: by a jump, or dead.
#include "game/characters/CharacterPart.h"
#include "game/characters/looks/CharacterHat.h"
#include "game/characters/looks/CharacterLinker.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/Log.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/FixedJoint.h"

namespace Logic::Character {

namespace {
// What throws a dying stickman over: an impulse on each part, and a torque on his body.
struct Fall {
  Vector2 impulse;
  float torque = 0;
};
constexpr Fall fromPost{{4.5f, -0.5f}, -1200};
// Entry n - 1 belongs to the clip "Jump" + n. The length of this table also bounds the draw in
// Jump, so a new entry needs a clip of its own.
constexpr Fall fromJumps[] = {{{9.9f, -9.9f}}, {{9.9f, -9.9f}, -1000}, {{9.9f, -9.9f}}, {{8.1f, -8.1f}, -1200}};
constexpr int jumpCount = std::size(fromJumps);
}  // namespace

void CharacterBase::CatapultDestroyed(bool isGroundWeapon) {
  if (isKilled) return;
  if (isGroundWeapon || IsPlayerSide(gameSide)) return CharacteKilled();
  // With the weapon gone nothing is worth waiting for: ending a dance here lets EscapingProcess
  // make him jump at once.
  if (parentWeapon->IsDestroyed()) StopAllCharacterForcedAnim();
  StartCharacterEscaping();
}

void CharacterBase::EscapeUnlessPlayer() {
  if (isEscaping || isKilled || gameSide == ::GameSide::Player1) return;
  isEscaping = true;
  EscapingProcess();
}

// He jumps if nothing holds him. During a forced animation on a weapon that still stands, the
// flight is put off: isEscaping is taken back and a routine waits. A frozen man without such an
// animation does neither and stays marked as escaping.
void CharacterBase::EscapingProcess() {
  if (!isFrozen && !isKilled && !IsPlayingForcedAnim() && !IsWeaponInBubble()) Jump();
  if (!IsPlayingForcedAnim() || parentWeapon->IsDestroyed()) return;
  isEscaping = false;
  if (!escapeWait && object.IsActive()) escapeWait = StartRoutine(EscapeAfterForcedAnim());
}

void CharacterBase::Jump() {
  // Must come before he leaves his parent, or he would carry off the weapon's pieces that hang
  // below him.
  ReleaseWeaponParts();
  isCharacterEscaping = true;
  transform.SetParent(nullptr);
  // Remembered until ActivateRagdoll, which picks the throw that fits the clip.
  animJumpNumber = Random::Shared().Range(1, jumpCount + 1);
  PlayShared(CharacterAnimType::Jump, "Jump" + std::to_string(animJumpNumber));
  SoundsManager::PlaySound("CharacterJump");
}

Routine CharacterBase::EscapeAfterForcedAnim() {
  co_await While([this] { return IsPlayingForcedAnim(); });
  co_await While([this] { return IsWeaponInBubble(); });
  isEscaping = true;
  // Cleared before the call, so that EscapingProcess can start a new wait if another forced
  // animation has begun meanwhile.
  escapeWait = {};
  EscapingProcess();
}

void CharacterBase::ReleaseWeaponParts() {
  if (!parentWeapon || !parentWeapon->WeaponController() || IsWeaponInBubble()) return;
  for (const Ref<WeaponPart>& piece : GetAllBelow<WeaponPart>()) piece->transform.SetParent(parentWeapon->transform);
}

void CharacterBase::CharacteKilled() {
  if (isKilled) return;
  LeaveRegistry();
  if (gameSide == ::GameSide::Player1) Global::StatisticController::Instance().SetLostCause(LostCause::CharacterKilled);
  Vector3 place = transform.Position();  // he falls where he danced
  StopAllCharacterForcedAnim();
  transform.SetPosition(place);
  if (!isFrozen) {
    SoundsManager::PlaySound(deathSoundName);
    SoundsManager::StopSound("CharacterJump");
  }
  // For a man at his post this already frees him from the weapon and raises Killed; for one on the
  // run it also reports his death.
  ActivateRagdoll();

  DeathValidationEventArgs verdict{.character = this};
  DeathValidation(verdict);
  // Clearing isDead spares only what follows, the report to the weapon and the linker; the ragdoll
  // has already happened.
  if (!verdict.isDead) return;
  // Matters when ActivateRagdoll returned early because the death had been reported before;
  // otherwise the flag is set already and nothing is raised again.
  SetIsKilled(true);
  if (killingMessageSended) return;
  ReportDeath();
  if (characterLinker) characterLinker->OnStickmanKilled();
}

// One on the run falls as his jump demands, any other as from his post. Jump 2 inverted gives an
// impulse of (-9.9, -9.9) and a torque of 1000; without a valid jump number he drops with no push.
void CharacterBase::ActivateRagdoll() {
  GoLimp();
  if (isEscaping && !isKilled) {
    HideHolder();
    Fall fall = animJumpNumber >= 1 && animJumpNumber <= jumpCount ? fromJumps[animJumpNumber - 1] : Fall{};
    float side = needInvertEscapingAnimation ? -1 : 1;
    ThrowOver({fall.impulse.x * side, fall.impulse.y}, fall.torque * side);
    if (killingMessageSended) return;
    isActivRagdoll = true;
    ReportDeath();
  } else {
    ThrowOver(fromPost.impulse, fromPost.torque);
  }
  LeaveWeapon();
  SetIsKilled(true);
}

// He sags without any throw. Setting isEscaping marks him as one who has left, while isKilled is
// not set by this method itself.
void CharacterBase::KillCharacterAfterBlind() {
  isEscaping = true;
  GoLimp();
  HideHolder();
  if (killingMessageSended) return;
  isActivRagdoll = true;
  ReportDeath();
  LeaveWeapon();
}

void CharacterBase::GoLimp() {
  // The animator must stop first, or it would go on moving parts that should now fall.
  animatorController->SetEnabled(false);
  for (const Ref<CharacterPart>& part : partList) part->ActivateRagdoll();
}

void CharacterBase::ThrowOver(Vector2 impulse, float torque) {
  for (const Ref<CharacterPart>& part : partList) {
    part->GetRigidbody()->ApplyImpulse(impulse);
    if (torque != 0 && part->Name() == "body") part->GetRigidbody()->ApplyTorque(torque);
  }
}

// His unit may go back to its pool on hearing it, and must not take him along.
void CharacterBase::ReportDeath() {
  // Set before the weapon hears of it, so that a death caused by its answer is not reported twice.
  killingMessageSended = true;
  transform.SetParent(nullptr);
  // The weapon must implement ICharacterInWeapon: a cast to a reference throws std::bad_cast if it
  // does not.
  dynamic_cast<ICharacterInWeapon&>(*parentWeapon).CharacterKilled(*this);
}

void CharacterBase::LeaveWeapon() {
  FreeHolder();
  // One who dies at his post gets here before ReportDeath, so he must be detached here as well.
  transform.SetParent(nullptr);
  relatedDisabler->EnableClearing(-1);
}

void CharacterBase::HideHolder() {
  if (weaponControlHolder) weaponControlHolder->SetActive(false);
}

// A holder with a joint stays in sight and only lets go; one without is hidden whole.
void CharacterBase::FreeHolder() {
  if (Ref<FixedJoint> joint = weaponControlHolder ? weaponControlHolder->Get<FixedJoint>() : nullptr)
    joint->SetEnabled(false);
  else
    HideHolder();
}

void CharacterBase::SetIsKilled(bool killed) {
  // The flag changes before listeners run, and Killed is raised only on the step from living to
  // dead, however often it is set.
  bool wasKilled = std::exchange(isKilled, killed);
  if (killed && !wasKilled) Guarded("a listener to a stickman's death", [this] { Killed(*this); });
}

void CharacterBase::SetRagdollSettings(bool fallRight) {
  for (const Ref<CharacterPart>& part : partList) {
    part->object.SetLayer(Layers::Number("PartLayer 2"));
    // The whole figure changes layer, but only head and body are pushed; the other parts get no
    // impulse here.
    if (part->Name() == "head" || part->Name() == "body")
      part->GetRigidbody()->ApplyImpulse({fallRight ? 2000.0f : -2500.0f, 0});
  }
}

void CharacterBase::Rotate() {
  for (const Ref<CharacterPart>& part : partList) {
    Vector3 scale = part->transform.LocalScale();
    // Mirrors the body alone, and a second call turns it back: 1 becomes -1, then 1.
    if (part->Name() == "body") part->transform.SetLocalScale({-scale.x, scale.y, scale.z});
  }
}

void CharacterBase::ReturnHatToHead() {
  if (hat) hat->ReturnHatToHead();
}

void CharacterBase::ClearStuckedProjectiles() {
  for (const Ref<CharacterPart>& part : partList) part->ReturnStuckProjectiles();
}

}  // namespace Logic::Character

/*
 * Flies an aircraft once along a curve and drops gold if it is brought down on the way. Spawning
 * resets the state and copies the path, the first frame after that starts the flight, and the end
 * of the curve takes the craft away without a reward. Kills, lost critical parts and freezing lead
 * to WeaponDestroyed, which acts once a life. The flags decide which of these events counts first,
 * so they are set before any call that could report back.
 */
#include "game/enemies/units/aircraft/EnemyExtraSecret4.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/frost/FrozenPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/level/paths/PhysicsPath.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void EnemyExtraSecret4::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  FlyBase::InitializeWeapon(projectileControl, controller);
  for (const auto& man : characters) man->InitCharacter(*this);
}

void EnemyExtraSecret4::SpawnWeapon() {
  FlyBase::SpawnWeapon();
  fallGold->SetActive(false);
  isGoldFall = isShow = isShattered = isFrozen = false;
  if (rotorAnim) rotorAnim->SetEnabled(true);
  // Leave sets this, and while it is set FallGold pays nothing; a new life has to start without
  // it.
  WeaponController()->IsSelfDestructs = false;
  object.SetActive(true);
  for (const auto& man : characters) man->ResetCharacter();
  for (const Ref<WeaponPart>& part : weaponParts) {
    FrozenLook::RemoveFrom(part->object);
    // Kinematic bodies follow the path instead of falling.
    part->GetRigidbody()->SetKind(BodyKind::Kinematic);
  }
  // Must come before the mirroring, which reads the direction from the new path.
  LayCurve();
  bool isMirrored = isFlip && !actualMovingPath->isMoveInLeftSide;
  transform.SetLocalScale({isMirrored ? -1.0f : 1.0f, transform.LocalScale().y, 1});
  SoundsManager::PlayLoop(flyingSound, object.Id());
}

void EnemyExtraSecret4::LayCurve() {
  // A path given by the controller replaces the stored one for good: a later spawn without one
  // uses it again.
  if (auto given = WeaponController()->physicPath) pathesOrder = given->object;
  if (actualMovingPath) Destroy(Ref(actualMovingPath->object));
  // A copy, so that moving it and filling in its points leaves the template as it was.
  actualMovingPath = Copy(pathesOrder)->Get<Additional::PhysicsPath>();
  actualMovingPath->transform.SetPosition({});
  if (actualMovingPath->Points.empty()) actualMovingPath->RefillPoints();
  // Comes last, when the copy is in its place and has its points.
  actualMovingPath->RecalculatePositions();
}

void EnemyExtraSecret4::OnFrame() {
  // The flag is touched only when the other conditions hold, so a flight that can't start yet is
  // tried again on the next frame.
  if (actualMovingPath && !isDestroyed && !std::exchange(isShow, true)) StartFlight();
}

void EnemyExtraSecret4::StartFlight() {
  WeaponController()->transform.SetPosition(actualMovingPath->startPoint->Position());
  transform.SetLocalAngles({});
  movingPathObject->transform.SetPosition(actualMovingPath->startPoint->Position());
  movingTween.Kill();
  // The delay is held in the same handle as the flight that follows, so Halt cancels whichever of
  // them is running.
  movingTween = CallAfter(0.5f, Clock::Real, this, [this] { FollowCurve(); });
}

void EnemyExtraSecret4::FollowCurve() {
  std::vector<Vector3> points;
  for (const auto& marker : actualMovingPath->Points) points.push_back(marker->transform.Position());
  movingTween = MoveAlong(movingPathObject->transform, PathShape::Bezier, points, actualMovingPath->Duration)
                    .Clock(Clock::Physics)
                    .Owner(this)
                    .OnEnd([this] { Leave(); });
  // The mirrored craft has a negative x scale and faces right, so it needs no half turn.
  if (isLookAt) movingTween.FaceAlong(transform.LocalScale().x < 0 ? 0 : 180);  // it is drawn facing left
}

void EnemyExtraSecret4::Leave() {
  // Set before the destruction, because WeaponDestroyed calls FallGold, which must not pay for a
  // craft that got away.
  WeaponController()->IsSelfDestructs = true;
  WeaponDestroyed();
  object.SetActive(false);
}

void EnemyExtraSecret4::FallGold() {
  // Pays once a life. The self-destruct test comes first, so a refusal does not use up the flag.
  if (WeaponController()->IsSelfDestructs || std::exchange(isGoldFall, true)) return;
  int gold = WeaponDataLoader::instance->GetGoldForDestroyUpgradeLevel(CatapultName(), CatapultUpgrade());
  EffectManager::PlayPopUpTextEffect(goldFallPoint->Position(), 0.05f, std::to_string(gold), 3);
  fallGold->SetActive(true);
}

void EnemyExtraSecret4::CharacterKilled(Character::CharacterBase&) {
  if (isDestroyed) return;
  FallGold();
  // In a bubble the gold falls at once but the craft is not destroyed yet; when that happens
  // later, isGoldFall prevents a second payment.
  if (!WeaponController()->isImprisonedInBubble) WeaponDestroyed();
}

void EnemyExtraSecret4::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
}

void EnemyExtraSecret4::OnCharacterFrozen() {
  // Shared with OnPartFrozen: whichever comes first shatters the craft. It is set before Shatter
  // freezes the parts, so a report from one of them returns here at once.
  if (std::exchange(isShattered, true)) return;
  FlyBase::OnCharacterFrozen();
  Shatter();
}

void EnemyExtraSecret4::OnPartFrozen(WeaponPart& part) {
  if (std::exchange(isShattered, true)) return;
  FlyBase::OnPartFrozen(part);
  Shatter();
  // By now isDestroyed is set, so a critical part lost here does not run the destruction again.
  DestroyAllWeaponPart();
}

void EnemyExtraSecret4::Shatter() {
  isFrozen = true;
  for (const Ref<WeaponPart>& part : weaponParts) {
    part->Freeze(10);
    if (part->FrozenPart()) part->FrozenPart()->SetMaskInteraction(MaskInteraction::None);
  }
  WeaponDestroyed();
}

void EnemyExtraSecret4::OnBubbleStateChanged(bool state) {
  if (!state) Halt();
}

void EnemyExtraSecret4::WeaponDestroyed() {
  // Several events can end the same life, even from within one another; the first one does the
  // work.
  if (std::exchange(isDestroyed, true)) return;
  FlyBase::WeaponDestroyed();
  FallGold();
  Halt();
}

void EnemyExtraSecret4::OnDisabled() {
  FlyBase::OnDisabled();
  if (!object.IsActive()) Halt();
}

void EnemyExtraSecret4::Halt() {
  movingTween.Kill();
  // The object's id picks out this craft's own loop, so others with the same sound keep theirs.
  SoundsManager::StopSound(flyingSound, object.Id());
}

}  // namespace Logic::Weapon

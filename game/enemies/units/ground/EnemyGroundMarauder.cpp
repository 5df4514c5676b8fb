/*
 * Takes a robber and his cart through one raid. The cart rolls in and stops, he walks off on the
 * errand routine, and once Robbery reports CartReached the cart is swung level and dragged out
 * past the right edge. His parent in the scene and isDragCart together tell which stage it is, and
 * the arrival, damage and thaw handlers branch on them. CurrentCharacterAnimation is kept beside
 * them because OnPhysicsStep passes its name to WatchRobber. WeaponDestroyed ends the errand and
 * the tweens before it returns the gold and tries to set off the charge.
 */
#include "game/enemies/units/ground/EnemyGroundMarauder.h"

#include "game/characters/operators/lever/RobberCharacter.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/BatteringRamBase.h"
#include "game/level/objects/Explosive.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

void EnemyGroundMarauder::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                           ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  Prepare(*this);
}

void EnemyGroundMarauder::SpawnWeapon() {
  // A routine or tween left from an earlier spawn would go on steering the robber and cart of the
  // new one. On the first spawn there is none, so idle handles must be accepted.
  GiveUpErrand();
  GroundWeaponGeneric::SpawnWeapon();
  // Level first, then lock: a locked body keeps the angle it has.
  Cart().transform.SetAngle(0);
  LockCart(true);
  isDragCart = false;
  BeginAnew();
}

void EnemyGroundMarauder::StartWeaponMoving(float movePosition, float speedMultiplier) {
  if (!IsRobberAtCart()) return;  // the next cart wants its lane; he would stand on foot for good
  InfoGameplayController& view = *InfoGameplayController::instance;
  if (!isDragCart) SetCharacterAnimation(CharacterAnimation::Push);
  // With the view from -20 to 20 the cart stops at -2 on the way in and heads for 25, out of
  // sight, on the way out.
  SetDestinationPosition(isDragCart ? view.HorizontalExtendRight() + 5 : view.HorizontalExtendLeft() + 18);
  if (!Robber().IsKilled()) Robber().AnimatorController()->SetEnabled(true);
  GroundWeaponGeneric::StartWeaponMoving(movePosition, speedMultiplier);
}

void EnemyGroundMarauder::OnArrivedToDestination() {
  if (isDragCart) return MissionCompleted();
  if (!IsRobberAtCart()) return;  // after a thaw the empty cart arrives anew
  // Once he hangs under the controller IsRobberAtCart is false, so a second arrival does not start
  // the errand again.
  Robber().transform.SetParent(WeaponController()->transform);
  LockCart(false);
  errand = StartRoutine(GetAxeAnimation());
  CallAfter(0.5f, Clock::Real, this, [] { SoundsManager::PlaySound("EnemyGroundMarauder_DropCart"); });
}

void EnemyGroundMarauder::OnPhysicsStep() {
  if (!isDestroyed && !weaponCharacters.empty() && WeaponController() && Robber().AnimatorController()->Enabled())
    WatchRobber(ToText(CurrentCharacterAnimation));
}

void EnemyGroundMarauder::StartCharacterDragCart() {
  isDragCart = true;
  SetCharacterAnimation(CharacterAnimation::PickUpCart);
  Ref<Body> cart = Cart().GetRigidbody();
  // DeltaAngle gives the signed short way round: a cart at 350 degrees starts from -10 and swings
  // a few degrees back instead of nearly a full turn.
  pickUpCartTween = TweenValue(DeltaAngle(0, cart->Angle()), 1, 1, [cart](float angle) { cart->TurnTo(angle); })
                        .Ease(Ease::Linear)
                        .Owner(this)
                        .OnEnd([this] { DragCartAway(); });
  // The tween is built even when the cart or the robber is frozen, then paused, so that
  // ResumePickUp has something to play after the thaw.
  if (!IsCartFrozen() && IsRobberFree()) return;
  LockCart(true);
  pickUpCartTween.Pause();
}

void EnemyGroundMarauder::DragCartAway() {
  Cart().transform.SetAngle(0);
  LockCart(true);
  // The parent comes first: the local position is measured from the cart, and StartWeaponMoving
  // gives up unless he is at it.
  Robber().transform.SetParent(Cart().transform);
  Robber().transform.SetLocalPosition(initCharacterPosition);
  SetCharacterAnimation(CharacterAnimation::MovingDrag);
  StartWeaponMoving(-100, 1);
}

void EnemyGroundMarauder::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  if (IsDestroyUnit() && IsCartDestroyed()) WeaponDestroyed();
}

void EnemyGroundMarauder::CharacterKilled(Character::CharacterBase& character) {
  GroundWeaponGeneric::CharacterKilled(character);
  LockCart(false);
  StopWeaponMoving();
}

void EnemyGroundMarauder::OnBubbleStateChanged(bool state) {
  GroundWeaponGeneric::OnBubbleStateChanged(state);
  if (!state) return;
  Robber().object.SetActive(true);
  Robber().CharacteKilled();
  WeaponDestroyed();
}

void EnemyGroundMarauder::WeaponDestroyed() {
  if (isDestroyed) return;
  GiveUpErrand();
  GroundWeaponGeneric::WeaponDestroyed();
  GiveBackGold();
  for (const auto& man : weaponCharacters) man->CatapultDestroyed(true);
  TryToExplode();
}

void EnemyGroundMarauder::OnDisabled() {
  GroundWeaponGeneric::OnDisabled();
  GiveBackGold();
}

// The dead steal nothing.
void EnemyGroundMarauder::GiveUpErrand() {
  errand.Stop();
  fadeCharacterTween.Kill();
  pickUpCartTween.Kill();
}

void EnemyGroundMarauder::OnDetectChildCollision2D(SceneObject& child, const Contact& contact) {
  // One broken shield is enough to bare the charge; with none listed any_of gives false, and only
  // a ground defence can set it off from here.
  bool isChargeBare = std::ranges::any_of(explosiveShields, [](const auto& part) { return part->IsDestroyed(); });
  if ((IsCharge(child) && isChargeBare) || (contact.object && contact.object->HasTag(Tags::GroundDefence)))
    TryToExplode();
}

void EnemyGroundMarauder::OnDetectChildTrigger2D(SceneObject& child, Collider& other) {
  if (!IsCharge(child) && other.object.HasTag(Tags::GroundDefence) && explosive) BlowUp();
}

bool EnemyGroundMarauder::IsCharge(const SceneObject& child) const {
  return explosiveCollision && &child == &explosiveCollision->object;
}

void EnemyGroundMarauder::TryToExplode() {
  if (explosive && !explosive->IsExploded() && !isSuicide) BlowUp();
}

void EnemyGroundMarauder::BlowUp() {
  explosive->Explode(false, Ram::ChargeDamageOf(*this), -1);
  for (const Ref<WeaponPart>& part : weaponParts)
    if (!part->IsDestroyed()) part->PartDestroyed(false);
}

void EnemyGroundMarauder::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  pickUpCartTween.Pause();
  if (IsCartFrozen() && isDragCart && IsPlayingAnimation(CharacterAnimation::PickUpCart))
    Robber().AnimatorController()->SetEnabled(false);
}

void EnemyGroundMarauder::OnPartUnFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartUnFrozen(part);
  ResumePickUp();
  if (MayLiftCart()) Robber().AnimatorController()->SetEnabled(true);
}

void EnemyGroundMarauder::OnCharacterUnFrozen() {
  GroundWeaponGeneric::OnCharacterUnFrozen();
  // A cart still frozen is left for OnPartUnFrozen, which resumes the lift when it thaws.
  if (!MayLiftCart() || !IsPlayingAnimation(CharacterAnimation::PickUpCart)) return;
  Robber().AnimatorController()->SetEnabled(true);
  ResumePickUp();
}

void EnemyGroundMarauder::ResumePickUp() {
  if (!pickUpCartTween || pickUpCartTween.IsPlaying()) return;
  // The cart may have been locked when the lift was put off, and a locked body would not turn.
  LockCart(false);
  pickUpCartTween.Play();
}

bool EnemyGroundMarauder::MayLiftCart() const {
  return !IsCartFrozen() && isDragCart && IsRobberFree() && !Robber().IsKilled();
}

bool EnemyGroundMarauder::IsDestroyUnit() const {
  return IsRobberAtCart() || isDragCart || isCharacterPutBags;
}

bool EnemyGroundMarauder::IsRobberAtCart() const { return Robber().transform.Parent().Get() == &Cart().transform; }

void EnemyGroundMarauder::LockCart(bool isLocked) { Cart().GetRigidbody()->SetLocks({.rotation = isLocked}); }

void EnemyGroundMarauder::SetCharacterAnimation(CharacterAnimation anim) {
  // Animate is told whether he was walking before this change, so the old state is taken out in
  // the same step.
  CharacterAnimation last = std::exchange(CurrentCharacterAnimation, anim);
  Animate(ToText(anim), last == CharacterAnimation::Moving || last == CharacterAnimation::MovingFromTower);
}

bool EnemyGroundMarauder::IsPlayingAnimation(CharacterAnimation anim) const {
  return Robber().AnimatorController()->IsPlaying(ToText(anim));
}

}  // namespace Logic::Weapon

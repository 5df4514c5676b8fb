#include "game/enemies/units/ground/EnemyGroundMarauder.h"

#include "game/characters/operators/lever/RobberCharacter.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/BatteringRamBase.h"
#include "game/enemies/units/ground/Robbery.h"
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
  initCharacterPosition = Robber().transform.LocalPosition();
  initCharacterScale = Robber().transform.LocalScale();
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
  for (const auto& feeler : GetAllBelow<ChildToParentCollision>(Inactive::Include)) feeler->AddBaseController(this);
}

void EnemyGroundMarauder::SpawnWeapon() {
  GiveUpErrand();
  GroundWeaponGeneric::SpawnWeapon();
  Cart().transform.SetAngle(0);
  LockCart(true);
  for (const Ref<WeaponPart>& bag : bagsWithGold) {
    if (!bag) continue;
    bag->GetRigidbody()->SetKind(BodyKind::Kinematic);
    bag->object.SetActive(false);
  }
  Robbery::EmptyHands(bagsInCharacter);
  characterAxe->SetActive(false);
  Robber().transform.SetLocalPosition(initCharacterPosition);
  Robber().transform.SetLocalScale(initCharacterScale);
  Robber().object.SetActive(true);
  Robber().isCanFreezing = true;  // his last life may have ended in the door
  isAttackedDoor = isDragCart = isCharacterPutBags = isSuicide = WeaponController()->IsSelfDestructs = false;
  amountMoneyStolen = -1;
  if (explosive) explosive->ResetExplosion();
}

void EnemyGroundMarauder::StartWeaponMoving(float movePosition, float speedMultiplier) {
  InfoGameplayController& view = *InfoGameplayController::instance;
  if (!isDragCart) SetCharacterAnimation(CharacterAnimation::Push);
  SetDestinationPosition(isDragCart ? view.HorizontalExtendRight() + 5 : view.HorizontalExtendLeft() + 18);
  if (!Robber().IsKilled()) Robber().AnimatorController()->SetEnabled(true);
  GroundWeaponGeneric::StartWeaponMoving(movePosition, speedMultiplier);
}

void EnemyGroundMarauder::OnArrivedToDestination() {
  if (isDragCart) return MissionCompleted();
  if (Robber().transform.Parent().Get() != &Cart().transform) return;  // after a thaw the empty cart arrives anew
  Robber().transform.SetParent(WeaponController()->transform);
  LockCart(false);
  errand = StartRoutine(GetAxeAnimation());
  CallAfter(0.5f, Clock::Real, this, [] { SoundsManager::PlaySound("EnemyGroundMarauder_DropCart"); });
}

Routine EnemyGroundMarauder::GetAxeAnimation() {
  co_await Until([this] { return IsRobberFree(); });
  SetCharacterAnimation(CharacterAnimation::GetAxe);
  co_await Seconds(0.6f);
  co_await Until([this] { return IsRobberFree(); });
  SetCharacterAnimation(CharacterAnimation::Moving);
}

void EnemyGroundMarauder::OnPhysicsStep() {
  if (isDestroyed || weaponCharacters.empty() || !WeaponController() || !Robber().AnimatorController()->Enabled())
    return;
  InfoGameplayController& view = *InfoGameplayController::instance;
  float x = Robber().transform.Position().x;
  if (!isAttackedDoor) {
    isAttackedDoor = CurrentCharacterAnimation == CharacterAnimation::Moving &&
                     x <= view.HorizontalExtendLeft() + offsetForCharacterAttackFromLeftSide;
    if (isAttackedDoor) errand = StartRoutine(AttackDoor());
  } else if (!IsCartDestroyed()) {
    WatchWayBack(x);
  } else if (amountMoneyStolen >= 0 && x >= view.HorizontalExtendRight() + 1) {
    MissionCompleted();
  }
}

Routine EnemyGroundMarauder::AttackDoor() {
  co_await Until([this] { return IsRobberFree(); });
  if (!Robbery::AreGatesOpen()) {
    SetCharacterAnimation(CharacterAnimation::AttackDoor);
    co_await Robbery::BreakGates(Robber(), characterDoorAttackTime / 4);
    co_await Until([this] { return IsRobberFree(); });
  }
  HideCharacterInsideTower();
  co_await Seconds(characterGoToAlpha);
  co_await Seconds(characterWaitInsideTowerTime);
  co_await Until([this] { return IsRobberFree(); });
  ShowCharacterAroundTowerDoor();
}

void EnemyGroundMarauder::HideCharacterInsideTower() {
  Robber().isCanFreezing = false;
  characterAxe->SetActive(false);
  SetCharacterAnimation(CharacterAnimation::Moving);
  fade = Robbery::Fade(Robber(), 1, 0, characterGoToAlpha, true).OnEnd([this] { Robber().object.SetActive(false); });
}

void EnemyGroundMarauder::ShowCharacterAroundTowerDoor() {
  fade.Kill();
  fade = Robbery::ComeOut(Robber(), characterGoToAlpha);
  SteelPlayerMoney();
  isCharacterPutBags = amountMoneyStolen < 1;
  SetCharacterAnimation(isCharacterPutBags ? CharacterAnimation::Moving : CharacterAnimation::MovingFromTower);
  for (const Ref<SceneObject>& bag : bagsInCharacter) bag->SetActive(!isCharacterPutBags);
}

void EnemyGroundMarauder::SteelPlayerMoney() {
  amountMoneyStolen = Robbery::Steal(amountGoldIsStealing, CurrentPosition());
}

void EnemyGroundMarauder::WatchWayBack(float x) {
  if (isDragCart) return;
  if (isCharacterPutBags) {
    if (CurrentCharacterAnimation == CharacterAnimation::Moving && x >= stopPoint_Drag->Position().x)
      StartCharacterDragCart();
  } else if (CurrentCharacterAnimation == CharacterAnimation::MovingFromTower &&
             x >= stopPoint_ThrowGold->Position().x) {
    isCharacterPutBags = true;
    errand = StartRoutine(CharacterPutBagsInCart());
  }
}

Routine EnemyGroundMarauder::CharacterPutBagsInCart() {
  co_await Until([this] { return IsRobberFree(); });
  SetCharacterAnimation(CharacterAnimation::PutBags);
  co_await Robbery::PutBags(Robber());
  if (IsCartDestroyed()) {
    WeaponDestroyed();
    co_return;
  }
  OnCharacterPutBagsInCart();
  SetCharacterAnimation(CharacterAnimation::Moving);
}

void EnemyGroundMarauder::OnCharacterPutBagsInCart() {
  for (const Ref<SceneObject>& bag : bagsInCharacter) bag->SetActive(false);
  for (const Ref<WeaponPart>& bag : bagsWithGold)
    if (bag) bag->object.SetActive(true);
}

void EnemyGroundMarauder::StartCharacterDragCart() {
  isDragCart = true;
  SetCharacterAnimation(CharacterAnimation::PickUpCart);
  Ref<Body> cart = Cart().GetRigidbody();
  pickUpCartTween = TweenValue(DeltaAngle(0, cart->Angle()), 1, 1, [cart](float angle) { cart->TurnTo(angle); })
                        .Ease(Ease::Linear)
                        .Owner(this)
                        .OnEnd([this] { DragCartAway(); });
  if (!IsCartFrozen() && IsRobberFree()) return;
  LockCart(true);
  pickUpCartTween.Pause();
}

void EnemyGroundMarauder::DragCartAway() {
  Cart().transform.SetAngle(0);
  LockCart(true);
  Robber().transform.SetParent(Cart().transform);
  Robber().transform.SetLocalPosition(initCharacterPosition);
  SetCharacterAnimation(CharacterAnimation::MovingDrag);
  StartWeaponMoving(-100, 1);
}

void EnemyGroundMarauder::MissionCompleted() {
  WeaponController()->IsSelfDestructs = isSuicide = true;
  WeaponDestroyed();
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
  if (!isSuicide && amountMoneyStolen > 0) Robbery::PayBack(std::exchange(amountMoneyStolen, -1), CurrentPosition());
  for (const auto& man : weaponCharacters) man->CatapultDestroyed(true);
  TryToExplode();
}

// The dead steal nothing.
void EnemyGroundMarauder::GiveUpErrand() {
  errand.Stop();
  fade.Kill();
  pickUpCartTween.Kill();
}

void EnemyGroundMarauder::OnDetectChildCollision2D(SceneObject& child, const Contact& contact) {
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
  if (!MayLiftCart() || !IsPlayingAnimation(CharacterAnimation::PickUpCart)) return;
  Robber().AnimatorController()->SetEnabled(true);
  ResumePickUp();
}

void EnemyGroundMarauder::ResumePickUp() {
  if (!pickUpCartTween || pickUpCartTween.IsPlaying()) return;
  LockCart(false);
  pickUpCartTween.Play();
}

bool EnemyGroundMarauder::MayLiftCart() const {
  return !IsCartFrozen() && isDragCart && IsRobberFree() && !Robber().IsKilled();
}

bool EnemyGroundMarauder::IsCartFrozen() const {
  return std::ranges::any_of(cartCriticalParts, [](const auto& part) { return part->IsFrozen(); });
}

bool EnemyGroundMarauder::IsCartDestroyed() const {
  return std::ranges::any_of(cartCriticalParts, [](const auto& part) { return part->IsDestroyed(); });
}

bool EnemyGroundMarauder::IsDestroyUnit() const {
  return Robber().transform.Parent().Get() == &Cart().transform || isDragCart || isCharacterPutBags;
}

Character::RobberCharacter& EnemyGroundMarauder::Robber() const {
  return dynamic_cast<Character::RobberCharacter&>(*weaponCharacters.front());
}

bool EnemyGroundMarauder::IsRobberFree() const { return !Robber().IsFrozen(); }

void EnemyGroundMarauder::LockCart(bool isLocked) { Cart().GetRigidbody()->SetLocks({.rotation = isLocked}); }

void EnemyGroundMarauder::SetCharacterAnimation(CharacterAnimation anim) {
  CharacterAnimation last = std::exchange(CurrentCharacterAnimation, anim);
  Robbery::Animate(Robber(), ToText(anim),
                   last == CharacterAnimation::Moving || last == CharacterAnimation::MovingFromTower);
}

bool EnemyGroundMarauder::IsPlayingAnimation(CharacterAnimation anim) const {
  return Robber().AnimatorController()->IsPlaying(ToText(anim));
}

}  // namespace Logic::Weapon

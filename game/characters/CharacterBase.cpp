#include "game/characters/CharacterBase.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/animation/Animator.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/time/Time.h"

namespace Logic::Character {

using Global::AnimationManager;

// What throws a dying stickman over: an impulse on each part, and a torque on his body.
struct Fall {
  Vector2 impulse;
  float torque;
};
constexpr Fall death{{4.5f, -0.5f}, -1200};
// Jump1 to Jump4; a further one would fall like the first.
constexpr Fall jumps[] = {{{9.9f, -9.9f}, 0}, {{9.9f, -9.9f}, -1000}, {{9.9f, -9.9f}, 0}, {{8.1f, -8.1f}, -1200}};

void CharacterBase::InitCharacter(Weapon::WeaponGeneric& weapon) {
  parentWeapon = weapon;
  gameSide = weapon.GameSide();
  partList = GetAllBelow<CharacterPart>(Inactive::Include);
  for (const Ref<CharacterPart>& part : partList) part->InitPart(*this);
  // Layers keep him out of the way of his weapon and its shots.
  object.SetLayerBelow(Layers::Number(IsPlayerSide(gameSide) ? "PlayerWeaponLayer" : "EnemyWeaponLayer"));
  animatorController = Get<Animator>();
  oldAnimController = animatorController->controller;
  relatedDisabler = Get<View::ObjectDisabler>();
  initialParent = transform.Parent();
  initialPosition = transform.LocalPosition();
  initialAngles = transform.LocalAngles();
  initialScale = transform.LocalScale();
  ResetCharacter();
}

void CharacterBase::ResetCharacter() {
  isKilled = isEscaping = false;
  stickmanHP = stickmanMaxHP;
  CurrentAnimationTime = TargetAnimationTime = 0.5f;

  relatedDisabler->DisableClearing();
  transform.SetParent(initialParent);
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalAngles(initialAngles);
  transform.SetLocalScale(initialScale);
  for (const Ref<CharacterPart>& part : partList) part->ResetPart();
  animatorController->controller = oldAnimController;
  animatorController->speed = 1;
  animatorController->SetEnabled(true);
  object.SetActive(true);
}

// The level knows the living enemies that stand in it.
void CharacterBase::OnEnabled() {
  if (gameSide == ::GameSide::AI && !isKilled && !isEscaping)
    InfoGameplayController::instance->aliveEnemyCharacters.push_back(this);
}
void CharacterBase::OnDisabled() { LeaveRegistry(); }
void CharacterBase::LeaveRegistry() {
  if (InfoGameplayController::instance)
    std::erase(InfoGameplayController::instance->aliveEnemyCharacters, Ref<CharacterBase>(this));
}

bool CharacterBase::IsServing() const {
  return !isKilled && !isEscaping && animatorController->controller == oldAnimController;
}

void CharacterBase::OnFrame() {
  if (Time::scale != 0 && IsServing()) AnimatorControll();
}

void CharacterBase::FollowAim() {
  CurrentAnimationTime = MoveTowards(CurrentAnimationTime, TargetAnimationTime, animationSpeedMultiplier * 0.01f);
  animatorController->Play("Stickman_aiming", 0, CurrentAnimationTime);
}

void CharacterBase::CharacterHit(float hitForce, Ref<Projectile::BaseProjectile> projectile, DamageType, bool, bool,
                                 bool, bool, IDamageSource* source) {
  bool isNotInViewYet = parentWeapon->partForCheckWeaponCanGetDamage && !parentWeapon->IsCanDamge;
  if (isKilled || isNotInViewYet) return;
  if (hitForce > 3) {
    SoundsManager::PlaySound("PlayerHit", {.maxAmountOnScene = 2});
    EffectManager::PlayEffect(EffectManager::EffectsType::CharacterHit, Body()->transform.Position(), 2);
  }
  parentWeapon->LastDamageSource = source ? source : projectile.Get();
  stickmanHP -= hitForce;
  if (stickmanHP <= 0) CharacteKilled();
}

void CharacterBase::CharacteKilled() {
  if (isKilled) return;
  if (gameSide == ::GameSide::Player1) Global::StatisticController::Instance().SetLostCause(LostCause::CharacterKilled);
  SoundsManager::PlaySound("PlayerDeath");
  SoundsManager::StopSound("CharacterJump");
  ActivateRagdoll();
}

void CharacterBase::ActivateRagdoll() {
  if (isKilled) return;
  isKilled = true;
  animatorController->SetEnabled(false);
  transform.SetParent(nullptr);
  for (const Ref<CharacterPart>& part : partList) part->ActivateRagdoll();
  ThrowOver();
  relatedDisabler->EnableClearing(-1);
  LeaveRegistry();
  dynamic_cast<ICharacterInWeapon&>(*parentWeapon).CharacterKilled(*this);
}

void CharacterBase::ThrowOver() {
  const Fall& fall = isEscaping ? jumps[static_cast<size_t>(animJumpNumber - 1) % std::size(jumps)] : death;
  for (const Ref<CharacterPart>& part : partList) part->GetRigidbody()->ApplyImpulse(fall.impulse);
  Body()->GetRigidbody()->ApplyTorque(fall.torque);
}

Ref<CharacterPart> CharacterBase::Body() const {
  for (const Ref<CharacterPart>& part : partList)
    if (part->isBody) return part;
  return nullptr;
}

void CharacterBase::CatapultDestroyed(bool isGroundWeapon) {
  if (isGroundWeapon || IsPlayerSide(gameSide))
    CharacteKilled();
  else
    StartCharacterEscaping();
}

void CharacterBase::StartCharacterEscaping() {
  if (gameSide != ::GameSide::Player1) EscapingProcess();
}

void CharacterBase::EscapingProcess() {
  if (isKilled || isEscaping) return;
  isEscaping = true;
  transform.SetParent(nullptr);
  animJumpNumber = PlayForcedAnim(CharacterAnimType::Jump);
  SoundsManager::PlaySound("CharacterJump");
}

void CharacterBase::VictoryAnim() {
  if (IsServing()) PlayForcedAnim(CharacterAnimType::Victory);
}

int CharacterBase::PlayForcedAnim(CharacterAnimType type) {
  int number = AnimationManager::instance->GetRandomAnimationByType(type);
  animatorController->controller = AnimationManager::instance->GetAnimatorControllerByType(type);
  animatorController->speed = 1;
  animatorController->Play(ToText(type) + std::to_string(number));
  return number;
}

}  // namespace Logic::Character

/*
 * Leads an ally from finding an enemy to his shot, and keeps him still under frost.
 * LoopPrepareShooting passes through a row of waits and ends in Shoot; subclasses put their own
 * aiming and shooting into it. Frost runs beside it as a second routine: OnPartFrozen starts it,
 * and isFrozen tells the aiming to wait. Death and repair are told apart by isDestroy.
 */
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/frost/FrozenCharacterPart.h"
#include "game/combat/part/BossPart.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Towers::Weapon {

// Paired with the removal in OnDisabled; a subclass that overrides either must call it, or
// OnGameEnded is missed or stays subscribed.
void TowerAllyWeaponThrower::OnEnabled() { EventManager::gameEnded.Add(this, &TowerAllyWeaponThrower::OnGameEnded); }

void TowerAllyWeaponThrower::OnDisabled() {
  EventManager::gameEnded.Remove(this, &TowerAllyWeaponThrower::OnGameEnded);
}

void TowerAllyWeaponThrower::InitializeControl(TowerWeapon& towerWeapon) {
  TowerAllyWeaponController::InitializeControl(towerWeapon);
  isDestroy = false;
  // May be null, so later uses check it.
  frozenDependency = Get<PartFrozenDependency>();
}

void TowerAllyWeaponThrower::Kill() {
  TowerAllyWeaponController::Kill();
  isDestroy = true;
}

void TowerAllyWeaponThrower::OnRepaired() {
  // Goes on only if he was dead, and clears the mark in the same step.
  if (!std::exchange(isDestroy, false)) return;
  isFlyingThing = false;
  frost.Stop();
  // Stopping the routine skips its own release, so the ice is removed here.
  ReleaseFrost();
}

// Each wait is passed once and not looked at again. The target may be gone or he may be dead by
// the time Shoot runs, which is why the shots test CanShoot or IsKilled themselves.
Routine TowerAllyWeaponThrower::LoopPrepareShooting() {
  co_await Until(&Gunnery::HasEnemies);
  co_await SearchTarget();
  if (isNeedAiming) co_await IsAimed();
  co_await While([this] { return mainWeapon->IsKilled(); });
  co_await While([this] { return mainWeapon->IsAnyPartsFrozen(); });
  co_await Until(&Gunnery::IsInputActive);
  Shoot();
}

Routine TowerAllyWeaponThrower::SearchTarget() {
  // A target that is still active is kept. Otherwise the enemies are tried in random order, and
  // again after a second if none offers a part to hit.
  while (!IsTargetFound()) {
    for (const auto& enemy : Helper::ShuffleArray(InfoGameplayController::instance->enemys))
      if (!IsTargetFound() && enemy && enemy->weapon) PickTargetOn(*enemy->weapon);
    if (!IsTargetFound()) co_await Seconds(1);
  }
}

void TowerAllyWeaponThrower::PickTargetOn(Logic::Weapon::WeaponGeneric& enemy) {
  if (auto* boss = dynamic_cast<Logic::Weapon::BossFiveStages*>(&enemy)) {
    // A boss is aimed at through the first main part of his first stage, without the tests on view
    // and shields below. With no stages left, the target stays as it was.
    if (!boss->bossStagesList.empty()) target = boss->bossStagesList.front()->stageMainParts.at(0)->object;
    return;
  }
  for (const Ref<WeaponPart>& part : enemy.weaponParts) {
    if (!part || !IsTargetInsideCameraView(part->transform) || !part->object.IsActive()) continue;
    if (part->isInvulnerability || !part->IsAnyShieldPartDestroyed()) continue;  // nothing hurts it yet
    target = part->object;
    return;
  }
  // The crew is a choice for enemies without weapon parts. If there are parts but none will do,
  // the search goes on instead.
  if (!enemy.weaponParts.empty()) return;
  for (const auto& member : Gunnery::CrewOf(enemy))
    if (member) target = Gunnery::AnyOf(member->partList)->object;
}

// The edges count as inside. Height is measured evenly about 0: with an extent of 5, -5 is in view
// and 5.1 is not.
bool TowerAllyWeaponThrower::IsTargetInsideCameraView(const Transform& place) {
  InfoGameplayController& view = *InfoGameplayController::instance;
  Vector2 at = place.Position();
  return at.x >= view.HorizontalExtendLeft() && at.x <= view.HorizontalExtendRight() &&
         std::fabs(at.y) <= view.VerticalExtend();
}

// The default has nothing to turn, so it lets one frame pass.
Routine TowerAllyWeaponThrower::IsAimed() { co_await NextFrame(); }

Routine TowerAllyWeaponThrower::Thawed() {
  co_await While([this] { return isFrozen; });
}

Routine TowerAllyWeaponThrower::Turn(float speed, std::function<void(float)> show) {
  for (float share = 0; share <= 1;) {
    // At speed 4 and 0.02 s a frame the share grows by 0.08, so the turn takes 13 frames and its
    // last share is 1.04, a little past the full turn.
    share += Time::frame * speed;
    co_await Thawed();
    // Lets show use the target unchecked. If the target is lost the turn still runs out, but moves
    // nothing.
    if (CanShoot()) show(SlowMotion::Pace() * share);
    co_await NextFrame();
  }
}

// Needs a target. With limits of -65 and 25 a bearing of 80 becomes 25.
float TowerAllyWeaponThrower::BearingFrom(const SceneObject& body, int least, int most) const {
  return std::clamp<float>(Gunnery::ClearBearing(body.transform.Position(), target->transform.Position()), least, most);
}

bool TowerAllyWeaponThrower::CanShoot() const { return !mainWeapon->IsKilled() && target; }

void TowerAllyWeaponThrower::Shoot() {
  // Holds back the recharge through IsCanStartRecharge until something clears the flag; shots that
  // do not call this leave it alone.
  if (!mainWeapon->IsKilled()) isFlyingThing = true;
}

void TowerAllyWeaponThrower::OnPartFrozen(TowerWeaponPart&, float duration) {
  SetFrozen(duration);
  // Set last, because ShowFrost takes a set flag to mean that the ice is already there and would
  // make none.
  isFrozen = true;
}

void TowerAllyWeaponThrower::SetFrozen(float duration) {
  if (frozenDependency) frozenDependency->FreezeDependencies(duration);
  if (!object.IsActive()) return;
  // A new freeze starts the time afresh: 3 s of frost, hit again after 2 s by another 3 s, last 5
  // s in all.
  frost.Stop();
  frost = StartRoutine(StayFrozen(duration));
}

Routine TowerAllyWeaponThrower::StayFrozen(float duration) {
  if (animator) animator->SetEnabled(false);
  ShowFrost();
  co_await Seconds(duration);
  ReleaseFrost();
  // His own ice is gone by now, but the animator stays off until no part of the weapon is frozen.
  co_await While([this] { return mainWeapon->IsAnyPartsFrozen(); });
  if (animator && !isDestroy) animator->SetEnabled(true);
  if (frozenDependency) frozenDependency->UnfreezeDependency();
  OnUnFrozenWeapon();
}

void TowerAllyWeaponThrower::ShowFrost() {
  for (const Ref<FrozenCharacterPart>& ice : frozenParts) FadeTo(ice->Get<SpriteRenderer>(), 1, 0.01f);
  // On a repeated freeze the old ice has just been faded in again; going on would lay a second
  // layer over it.
  if (isFrozen) return;
  for (const Ref<TowerWeaponPart>& part : mainWeapon->parts) {
    Ref<SpriteRenderer> look = part->Get<SpriteRenderer>();
    if (!look) continue;
    look->mask = MaskInteraction::None;
    if (auto ice = FrozenCharacterPart::GetOrCreate(part->Name(), part->transform, look, "Tower", 10))
      frozenParts.push_back(ice);
  }
}

void TowerAllyWeaponThrower::ReleaseFrost() {
  // The list is emptied as it is taken, so a second call finds nothing to release twice.
  for (const Ref<FrozenCharacterPart>& ice : std::exchange(frozenParts, {}))
    if (ice) ice->Releace();
  isFrozen = false;
}

}  // namespace Logic::Towers::Weapon

/*
 * Grows a circle trigger from nothing to its full radius and switches off the shields it meets.
 * Initialize has to run before Activate, which uses the collider found there. The tag of what is
 * met leads either to a shield, looked up from the collider upwards, or to a tower skill and a
 * barrier on the collider itself.
 */
#include "game/level/objects/EMPWave.h"

#include "game/abilities/shields/EnemyProtectingShield.h"
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/abilities/shields/TowerPortalSkill.h"
#include "game/abilities/shields/rechargeable/CircleRechargable.h"
#include "game/abilities/shields/spinning/SpinningShield.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelShieldControll.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/level/slots/LevelScene_ShieldControlSlot.h"
#include "game/ui/level/slots/UISkills.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Additional {
namespace {

// Without level logic the dome still goes down, but the slots are left alone and a message is
// sent.
void PutOutPlayerShield(Shield::ShieldBase& shield) {
  if (auto dome = shield.Get<Shield::CircleShield>()) dome->Deactivate();
  Ref<Global::LevelLogic> level = InfoGameplayController::instance->levelLogic;
  if (!level) return GameMessages::SendMessage("IGC LevelLogic is null", false, false);
  for (const auto& slot : level->shieldControll->shieldSlots)
    if (slot) slot->ForceDeactivateShield();
}

// A spinning shield is hidden and starts to recharge, and then also goes through the chain below,
// where the first matching kind wins.
void PutOutShield(Shield::ShieldBase& shield) {
  if (auto spinning = shield.Get<Shield::SpinningShield>()) {
    spinning->HideShield();
    spinning->StartRechargeVisibleState();
  }
  auto rechargable = shield.Get<Shield::CircleRechargable>();
  if (rechargable)
    rechargable->ForceDeactivateShield();
  else if (auto ofEnemy = shield.Get<Shield::EnemyProtectingShield>())
    ofEnemy->ForceDeactivate();
  else if (shield.GetGameSide() == GameSide::Player1)
    PutOutPlayerShield(shield);
  // For a rechargeable shield this looks at shieldItself after ForceDeactivateShield has run; the
  // other kinds react in any case.
  if (!rechargable || (rechargable->shieldItself && rechargable->shieldItself->IsActive())) shield.OnEMPWaveReact();
}

void PutOutShieldSkill(Skills::TowerShieldSkill& skill) {
  if (skill.Get<Skills::TowerPortalSkill>()) return;
  skill.OnEMPWaveReact();
  skill.DeactivateSkill();
  InfoGameplayController& game = *InfoGameplayController::instance;
  if (game.levelLogic && game.skillButtons) game.skillButtons->SkipSkillActiveTime();
}

void PutOutBarrier(Shield::EnergeticTowerShield& barrier) {
  Ref<Animator> animator = barrier.GetAbove<Animator>();
  // A barrier that is already closing is left to finish, so the hit animation does not cut in.
  if (animator && animator->IsPlaying("shield_close")) return;
  barrier.OnEMPWaveReact();
  if (auto look = barrier.GetBelow<SpriteRenderer>()) look->mask = MaskInteraction::None;
  if (animator) animator->Play("shield_emphit");
}

}  // namespace

void EMPWave::Initialize() { triggerCollider2D = Get<CircleCollider>(); }

void EMPWave::Activate() {
  object.SetActive(true);
  // The radius goes to zero before the collider is enabled, so a new wave does not start at the
  // size of the last.
  triggerCollider2D->SetRadius(0);
  triggerCollider2D->SetEnabled(true);
  // An earlier wave's tween would otherwise go on setting the radius, and its end would switch
  // this one off.
  growth.Kill();
  // With even growth the radius is 37.5 after 0.75 of the 1.5 seconds.
  growth = TweenValue(0, maxColliderRadius, triggerIncreaseTime,
                      [this](double radius) { triggerCollider2D->SetRadius(static_cast<float>(radius)); });
  growth.Owner(this).Ease(growthCurve).OnEnd([this] {
    triggerCollider2D->SetEnabled(false);
    object.SetActive(false);
  });
}

void EMPWave::OnTriggerEnter(Collider& other) {
  if (other.object.HasTag(Tags::Shield)) {
    if (auto shield = other.GetAbove<Shield::ShieldBase>()) PutOutShield(*shield);
  } else if (other.object.HasTag(Tags::TowerShieldSkill)) {
    if (auto skill = other.Get<Skills::TowerShieldSkill>()) PutOutShieldSkill(*skill);
    if (auto barrier = other.Get<Shield::EnergeticTowerShield>()) PutOutBarrier(*barrier);
  }
}

}  // namespace Logic::Additional

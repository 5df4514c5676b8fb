/*
 * Goes through the enemy units frame by frame and puts those that qualify into bubbles.
 * ActivateSkill starts a routine that ends the skill when its duration is over, while OnFrame does
 * the catching, with CanBeTrapped as the filter and Trap as the action. The two are linked by
 * isImprisonedInBubble on the unit: Trap sets it, and the filter then passes the unit over in
 * later frames.
 */
#include "game/abilities/skills/SkillBase.h"
#include "game/abilities/skills/bubbles/Bubble.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/FlyingPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/extensions/WeaponExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/CapsuleCollider.h"

namespace Logic::Skills {

// As long as it lasts, every enemy that comes into view is caught in a bubble. The bubbles outlive it.
class BubblesSkill : public SkillBase {
 public:
  Ref<SceneObject> skillEffect;  // a bubble
  float flyUpDurationDivider = 5;
  FIELDS(BubblesSkill, SkillBase, skillEffect, flyUpDurationDivider)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

  void OnFrame() override;

 private:
  Routine SkillWorking();
  void Trap(EnemyWeaponController& enemy);
};

namespace {

// A unit without a spawn collider counts as 6 by 6, both for the view test and for the size of its
// bubble.
Vector2 RoomOf(const EnemyWeaponController& enemy) {
  return enemy.GetSpawnCollider() ? enemy.GetSpawnCollider()->Size() : Vector2{6, 6};
}

bool IsBeyondBubbles(const Weapon::WeaponGeneric& unit) {
  return unit.IsDestroyed() || unit.isGhostEffectActive || unit.isHidingActive ||
         unit.CheckAbilities(WeaponSpecialAbilities::IsBoss);
}

bool IsWellInView(const EnemyWeaponController& enemy) {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float right = view.HorizontalExtendRight(), top = view.VerticalExtend();
  Ref<Transform> point = enemy.positionsContainer.checkUnitInsideCameraPosition;
  if (!point) point = enemy.weapon->ReferencePoint();
  if (point) {
    Vector2 place = point->Position();
    // The left edge is drawn in by 10: if it lies at -20, a unit at -12 is refused and one at -9
    // goes on. The top is not tested for this point.
    if (place.y < -top || place.x < view.HorizontalExtendLeft() + 10 || place.x > right) return false;
  }
  // Without such a part the test above decides alone, and a unit that has no reference point
  // either counts as in view.
  if (!enemy.partForCheckWeaponCanGetDamage) return true;
  Vector2 part = enemy.partForCheckWeaponCanGetDamage->transform.Position(), room = RoomOf(enemy);
  // The part must be far enough inside for the unit's room to fit. With the default 6 by 6, a
  // right edge at 20 and a top at 10, x may be at most about 17.4 and y at most 7.
  return part.x <= right - room.x / 2.3f && part.y <= top - room.y / 2 && part.y >= -top;
}

bool IsFallingFlier(const EnemyWeaponController& enemy) {
  if (!enemy.CheckFlyingWeapon() || enemy.weapon->weaponParts.empty()) return false;
  WeaponPart& hull = *enemy.weapon->weaponParts.front();
  // A frozen flier is on its way down even if its body is not dynamic, so this is asked before the
  // body.
  if (dynamic_cast<FlyingPart*>(&hull) && enemy.weapon->IsFrozen()) return true;
  return hull.GetRigidbody() && hull.GetRigidbody()->Kind() == BodyKind::Dynamic;
}

bool CanBeTrapped(const EnemyWeaponController& enemy) {
  return !enemy.isImprisonedInBubble && !IsBeyondBubbles(*enemy.weapon) && IsWellInView(enemy) &&
         enemy.transform.ChildCount() > 0 && !enemy.isTeleportation && !IsFallingFlier(enemy);
}

}  // namespace

void BubblesSkill::ActivateSkill() {
  if (isActive) return;
  SoundsManager::PlaySound("SkillBubbles_activate");
  StartRoutine(SkillWorking());
  isActive = true;
}

Routine BubblesSkill::SkillWorking() {
  EventManager::skillActivated(skillType);
  co_await Seconds(GetTargetValue(SkillUpgradeTarget::Duration, skillDuration));
  DeactivateSkill();
}

void BubblesSkill::OnFrame() {
  if (!skillManager) return;
  for (const Ref<WeaponController>& controller : skillManager->GetAllEnemyWeapons()) {
    auto* enemy = dynamic_cast<EnemyWeaponController*>(controller.Get());
    if (enemy && enemy->object.IsActive() && CanBeTrapped(*enemy)) Trap(*enemy);
  }
}

// A root stays where it was spawned, so a unit that names no place for its bubble gets it around its middle.
void BubblesSkill::Trap(EnemyWeaponController& enemy) {
  const PositionsContainer& places = enemy.positionsContainer;
  enemy.isImprisonedInBubble = true;
  // The bubble becomes a child of the enemy and not of the skill, which is why it stays when the
  // skill is removed.
  Ref<Bubble> bubble = Copy(skillEffect, enemy.transform.Position(), {}, enemy.transform)->Get<Bubble>();
  bubble->SetBubble(enemy, flyUpDurationDivider);
  Vector2 size = places.bubbleSize.IsEnabled() ? places.bubbleSize.Value() : RoomOf(enemy);
  // The scale is half the size: room of 6 by 6 gives a scale of 3 by 3.
  bubble->transform.SetLocalScale({size.x / 2, size.y / 2, 1});
  bubble->transform.SetPosition(places.spawnBubblePosition ? places.spawnBubblePosition->Position()
                                                           : Vector3(GetLossyBounds(*enemy.weapon).center));
  enemy.bubble = bubble;
}

}  // namespace Logic::Skills

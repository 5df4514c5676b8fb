/*
 * Drops copies of a template from just above the view, at random places and with random pauses,
 * until the duration is used up. Each stone is made, given its damage overrides and perhaps hidden
 * before it is shown and shot. ActivateSkill starts the one routine, which removes the skill at
 * its end.
 */
#include "game/abilities/skills/SkillBase.h"
#include "game/abilities/skills/sky/LooseProjectile.h"
#include "game/abilities/skills/tank/SkillProjectiles.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelView.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Skills {

// Projectiles fall slantwise from above the view onto the enemy's side, one at a time.
class RainSkill : public SkillBase {
 public:
  Ref<SceneObject> stoneTemplate;
  float minStoneSpawnTime = 0.1f, maxStoneSpawnTime = 0.3f;
  bool isHideSprites = false;
  std::vector<Projectile::ProjectileOverrideDamageData> overrideData;
  FIELDS(RainSkill, SkillBase, stoneTemplate, minStoneSpawnTime, maxStoneSpawnTime, isHideSprites, overrideData)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }
  void OverrideProjectileData(Projectile::BaseProjectile& projectile) const;
  static void SetSpriteRendererState(SceneObject& stone);  // hides its sprite, and those of its active children

 private:
  Routine SkillWorking();
  void DropStone();
};

void RainSkill::ActivateSkill() {
  // Activating it again during the rain neither restarts nor prolongs it.
  if (!std::exchange(isActive, true)) StartRoutine(SkillWorking());
}

Routine RainSkill::SkillWorking() {
  float duration = GetTargetValue(SkillUpgradeTarget::Duration, skillDuration);
  SoundsManager::PlaySound("Skills_StoneRain");
  for (float raining = 0; raining < duration;) {
    DropStone();
    // As thick over a wide field as over a usual one.
    float pause = Random::Shared().Range(minStoneSpawnTime, maxStoneSpawnTime) / LevelView::Breadth();
    // A drawn pause of 0.2 stays 0.2 at a breadth of 1 and becomes 0.1 at a breadth of 2, so about
    // twice as many stones fall. The count uses the shortened pause, so the rain lasts as long on
    // either field.
    raining += Time::frame + pause;
    co_await Seconds(pause);
  }
  co_await Seconds(0.5f);
  DeactivateSkill();
}

void RainSkill::DropStone() {
  // The height of 1.05 lies just above the upper edge, so stones appear out of sight. They start
  // between 0.3 and 0.8 of the width and drift sideways, by 150 for each 375 downwards.
  Vector3 place = LevelView::ToWorld({Random::Shared().Range(0.3f, 0.8f), 1.05f});
  auto stone = MakeLooseProjectile(stoneTemplate, place);
  OverrideProjectileData(*stone);
  if (isHideSprites) SetSpriteRendererState(stone->object);
  TankMode::ShowUncounted(*stone);
  stone->Shoot({150, -375}, true);
}

void RainSkill::OverrideProjectileData(Projectile::BaseProjectile& projectile) const {
  // The damage component is looked up for each entry, so a stone needs one only if the list has
  // entries.
  for (const auto& entry : overrideData) projectile.Get<Projectile::ProjectileDamagesData>()->OverrideData(entry);
}

void RainSkill::SetSpriteRendererState(SceneObject& stone) {
  if (auto sprite = stone.Get<SpriteRenderer>()) sprite->SetEnabled(false);
  for (const Ref<Transform>& child : stone.transform.Children())
    if (auto sprite = child->Get<SpriteRenderer>(); sprite && child->object.ActiveSelf()) sprite->SetEnabled(false);
}

}  // namespace Logic::Skills

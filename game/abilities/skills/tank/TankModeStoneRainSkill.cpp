/*
 * Drops projectiles one after another from just above the camera's view for a set duration.
 * Initialization has to come first, since it fetches the projectile control and has it prepare a
 * pool for the chosen type. Activation starts a routine that reads duration and damage once, then
 * alternates between dropping a stone and a random pause.
 */
#include "game/abilities/skills/SkillBase.h"
#include "game/abilities/skills/tank/SkillProjectiles.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/values/RangedFloat.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/LevelView.h"
#include "runtime/graphics/Camera.h"

namespace Logic::Skills::TankMode {

// Stones fall from above the view, anywhere.
class TankModeStoneRainSkill : public SkillBase {
 public:
  ProjectileType targetProjectile = ProjectileType::TankStone;
  RangedFloat spawnTime;  // the pause after each
  DamageOverrides overrideData;
  FIELDS(TankModeStoneRainSkill, SkillBase, targetProjectile, spawnTime, overrideData)

  void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) override;
  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

  void OverrideProjectileData(Projectile::BaseProjectile& projectile) const;
  static void OverrideProjectileDamage(Projectile::BaseProjectile& projectile, float damage);

 private:
  Routine SkillWorking();
  void DropStone(float damage);

  Ref<Global::LevelProjectileControll> projectileControll;
};

void TankModeStoneRainSkill::InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) {
  SkillBase::InitializeSkill(manager, skillUpgrade);
  projectileControll = manager->GetProjectileControl();
  projectileControll->PrepareSkillPool({targetProjectile});
}

void TankModeStoneRainSkill::ActivateSkill() {
  if (!std::exchange(isActive, true)) StartRoutine(SkillWorking());
}

Routine TankModeStoneRainSkill::SkillWorking() {
  float duration = GetTargetValue(SkillUpgradeTarget::Duration, 1);
  // The multiplier from the overrides, with 1 as the fallback, is what goes into the upgrade
  // lookup.
  float damage = GetTargetValue(SkillUpgradeTarget::Damage,
                                OverriddenValue(overrideData, DamageField::HitDamageMultiplierRuntime, 1));
  SoundsManager::PlaySound("Skills_StoneRain");
  for (float raining = 0; raining < duration;) {
    DropStone(damage);
    // With a breadth of 1.25, a drawn pause of 0.5 shrinks to 0.4 seconds.
    float pause = spawnTime.Random() / LevelView::Breadth();  // as thick over a wide field as over a usual one
    // Counting a frame on top of the pause keeps the sum growing even when the pause is 0, so that
    // the loop still comes to an end.
    raining += Time::frame + pause;
    co_await Seconds(pause);
  }
  co_await Seconds(0.5f);
  DeactivateSkill();
}

void TankModeStoneRainSkill::DropStone(float damage) {
  // The view spans 0 to 1 both ways, so 1.05 lies just above its top edge. Sideways the range goes
  // a little past the left edge and further past the right one.
  Vector3 place = Camera::Main()->ViewportToWorld({Random::Shared().Range(-0.1f, 1.3f), 1.05f});
  auto stone = ParkSkillProjectile(*projectileControll, targetProjectile, place);
  // Without a stone this drop is left out, and the rain goes on after the usual pause.
  if (!stone) return;
  OverrideProjectileData(*stone);
  // Has to follow the entries of overrideData: they may set the same field and would otherwise
  // replace the upgraded damage.
  OverrideProjectileDamage(*stone, damage);
  stone->SetAsProjectileMustDestroy();
  ShowUncounted(*stone);
  // Points right and down, with 2.5 units of fall for one unit sideways.
  stone->Shoot({150, -375}, true);
}

void TankModeStoneRainSkill::OverrideProjectileData(Projectile::BaseProjectile& projectile) const {
  for (const auto& entry : overrideData) projectile.Get<Projectile::ProjectileDamagesData>()->OverrideData(entry);
}

void TankModeStoneRainSkill::OverrideProjectileDamage(Projectile::BaseProjectile& projectile, float damage) {
  OverrideValue(projectile, DamageField::HitDamageMultiplierRuntime, damage);
}

}  // namespace Logic::Skills::TankMode

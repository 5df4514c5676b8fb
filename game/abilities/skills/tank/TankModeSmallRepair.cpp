/*
 * Repairs the player's tank in timed passes. Activation takes the current tank, reads the upgraded
 * duration and starts a routine that alternates particles and mending until the time is used up,
 * then switches the skill off. Meanwhile the per-frame update keeps the skill's own object below a
 * point taken from the tank's weapon controller.
 */
#include "game/abilities/shields/ShieldType.h"
#include "game/abilities/skills/SkillBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Skills::TankMode {

// Mends every part of the tank a little, again and again. Only lost sub-weapons stay lost.
class TankModeSmallRepair : public SkillBase {
 public:
  struct EffectSettings {
    Ref<ParticleSystem> particle;
    float effectDelay = 2;  // after each mending
    float healDelay = 0;    // from the particles to the mending
    RECORD(particle, effectDelay, healDelay)
  };

  EffectSettings effectSettings;
  FIELDS(TankModeSmallRepair, SkillBase, effectSettings)

  void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) override;
  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

  void OnFrame() override;

 private:
  Routine SkillWorking(Ref<TankModeTankFacade> tank);
  static void Heal(const TankModeTankFacade& tank, int health);

  Ref<Transform> skillPoint;
};

void TankModeSmallRepair::InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) {
  SkillBase::InitializeSkill(manager, skillUpgrade);
  ClearParticles(*effectSettings.particle);
}

void TankModeSmallRepair::ActivateSkill() {
  // The exchange sets the flag and tests its old value in one step, so a second call while the
  // skill is active starts no second routine.
  if (std::exchange(isActive, true)) return;
  Ref<TankModeTankFacade> tank = TankModeLevelLogic::Instance->CurrentPlayerTank;
  skillDuration = GetTargetValue(SkillUpgradeTarget::Duration, skillDuration);
  skillPoint = tank->WeaponController()->GetShieldSpawnPosition(ShieldType::DestroyerFull);
  StartRoutine(SkillWorking(tank));
}

void TankModeSmallRepair::OnFrame() {
  // The point is unset until activation, and the object stays where it is until then.
  if (skillPoint) transform.SetPosition(skillPoint->Position() - Vector3{0, 5, 0});
}

Routine TankModeSmallRepair::SkillWorking(Ref<TankModeTankFacade> tank) {
  int health = RoundToInt(GetTargetValue(SkillUpgradeTarget::Count, 10));
  // The time advances by the planned waits, not by measured ones. With delays of 0 and 2 and a
  // duration of 5, passes start at 0, 2 and 4, so there are three mendings and the last wait ends
  // at 6.
  for (float time = 0; time < skillDuration; time += effectSettings.healDelay + effectSettings.effectDelay) {
    PlayParticles(*effectSettings.particle);
    co_await Seconds(effectSettings.healDelay);
    // Tested after the wait, since the tank can be lost while the routine sleeps. The loop then
    // runs on without mending.
    if (tank) Heal(*tank, health);
    co_await Seconds(effectSettings.effectDelay);
  }
  co_await Seconds(0.5f);
  DeactivateSkill();
}

void TankModeSmallRepair::Heal(const TankModeTankFacade& tank, int health) {
  // A destroyed part is passed over only if it is among the sub-weapon parts; other destroyed
  // parts go to RepairPart like the damaged ones.
  for (const Ref<WeaponPart>& part : tank.WeaponController()->weapon->weaponParts)
    if (part && !(part->IsDestroyed() && std::ranges::count(tank.SubWeaponWeaponParts(), part)))
      part->RepairPart(health, !part->isCriticalPart);
}

}  // namespace Logic::Skills::TankMode

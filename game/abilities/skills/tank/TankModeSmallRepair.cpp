#include "game/abilities/skills/tank/TankModeSmallRepair.h"

#include "game/abilities/skills/shields/ShieldType.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Skills::TankMode {

void TankModeSmallRepair::InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) {
  SkillBase::InitializeSkill(manager, skillUpgrade);
  ClearParticles(*effectSettings.particle);
}

void TankModeSmallRepair::ActivateSkill() {
  if (std::exchange(isActive, true)) return;
  Ref<TankModeTankFacade> tank = TankModeLevelLogic::Instance->CurrentPlayerTank;
  skillDuration = GetTargetValue(SkillUpgradeTarget::Duration, skillDuration);
  skillPoint = tank->WeaponController()->GetShieldSpawnPosition(ShieldType::DestroyerFull);
  StartRoutine(SkillWorking(tank));
}

void TankModeSmallRepair::OnFrame() {
  if (skillPoint) transform.SetPosition(skillPoint->Position() - Vector3{0, 5, 0});
}

Routine TankModeSmallRepair::SkillWorking(Ref<TankModeTankFacade> tank) {
  int health = RoundToInt(GetTargetValue(SkillUpgradeTarget::Count, 10));
  for (float time = 0; time < skillDuration; time += effectSettings.healDelay + effectSettings.effectDelay) {
    PlayParticles(*effectSettings.particle);
    co_await Seconds(effectSettings.healDelay);
    if (tank) Heal(*tank, health);
    co_await Seconds(effectSettings.effectDelay);
  }
  co_await Seconds(0.5f);
  DeactivateSkill();
}

void TankModeSmallRepair::Heal(const TankModeTankFacade& tank, int health) {
  for (const Ref<WeaponPart>& part : tank.WeaponController()->weapon->weaponParts)
    if (part && !(part->IsDestroyed() && std::ranges::count(tank.SubWeaponWeaponParts(), part)))
      part->RepairPart(health, !part->isCriticalPart);
}

}  // namespace Logic::Skills::TankMode

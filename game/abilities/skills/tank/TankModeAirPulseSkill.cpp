/*
 * Fixes a push field to the player's tank and fires waves from it until the skill's time runs out.
 * One routine controls both effects: it raises the field, gives it force after a delay, runs the
 * waves one after another, then switches both off and removes the skill. Each effect has its own
 * settings, with a collider and an effector that are switched as a pair.
 */
#include "game/abilities/shields/ShieldType.h"
#include "game/abilities/skills/SkillBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Tween.h"

class PointEffector;

namespace Logic::Skills::TankMode {

// A field around the tank that pushes things away, and sends out stronger waves.
class TankModeAirPulseSkill : public SkillBase {
 public:
  struct EffectSettings {
    Ref<ParticleSystem> particle;
    Ref<Collider> collider;
    Ref<PointEffector> effector;
    float pulseDelay = 0;        // before each wave; for the field, before its force
    float delayBeforeForce = 0;  // after a wave is seen
    float weakeningDuration = 0;
    float defaultPushForce = 0;
    RECORD(particle, collider, effector, pulseDelay, delayBeforeForce, weakeningDuration, defaultPushForce)

    void SwitchPush(bool on) const;
  };

  EffectSettings waveEffectSettings, areaEffectSettings;
  FIELDS(TankModeAirPulseSkill, SkillBase, waveEffectSettings, areaEffectSettings)

  void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) override;
  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

 private:
  Routine SkillWorking();
  void RaiseArea();
  Routine Pulse(float force);
};

// An effector acts on what its collider touches, so neither is of use without the other.
void TankModeAirPulseSkill::EffectSettings::SwitchPush(bool on) const {
  collider->SetEnabled(on);
  effector->SetEnabled(on);
}

void TankModeAirPulseSkill::InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) {
  SkillBase::InitializeSkill(manager, skillUpgrade);
  // Both effects are emptied here, so that no particles show before the skill is activated.
  ClearParticles(*waveEffectSettings.particle);
  ClearParticles(*areaEffectSettings.particle);
}

void TankModeAirPulseSkill::ActivateSkill() {
  if (std::exchange(isActive, true)) return;
  // The upgraded duration replaces the field, since SkillWorking reads it from there; the set
  // value serves as the default.
  skillDuration = GetTargetValue(SkillUpgradeTarget::Duration, skillDuration);
  StartRoutine(SkillWorking());
}

Routine TankModeAirPulseSkill::SkillWorking() {
  const EffectSettings &wave = waveEffectSettings, &area = areaEffectSettings;
  float factor = GetTargetValue(SkillUpgradeTarget::Percent, 1);
  // This is the full length of one Pulse. The three times must add up to more than zero, or the
  // loop below would not advance.
  float cycle = wave.pulseDelay + wave.delayBeforeForce + wave.weakeningDuration;
  RaiseArea();
  co_await Seconds(area.pulseDelay);

  // RaiseArea has already switched the field on; its scaled force is set only now, after the
  // delay.
  area.effector->force = factor * area.defaultPushForce;
  wave.SwitchPush(true);
  // A wave starts only while more than a whole cycle remains. With a duration of 10 and a cycle of
  // 3, waves start at 0, 3 and 6, and the loop ends at 9.
  for (float time = 0; time < skillDuration - cycle; time += cycle) co_await Pulse(factor * wave.defaultPushForce);

  wave.SwitchPush(false);
  // The field shrinks within 0.25 seconds, so the wait of 0.5 below lets it finish before the
  // skill is removed.
  ScaleTo(area.particle->transform, 0.0f, 0.25f);
  area.SwitchPush(false);
  co_await Seconds(0.5f);
  DeactivateSkill();
}

void TankModeAirPulseSkill::RaiseArea() {
  auto tank = TankModeLevelLogic::Instance->CurrentPlayerTank->WeaponController();
  // As a child of the tank's shield point, the field moves along with the tank.
  transform.SetParent(tank->GetShieldSpawnPosition(ShieldType::DestroyerFull));
  transform.SetLocalPosition({});
  ParticleSystem& field = *areaEffectSettings.particle;
  // Starts from nothing, so that the field is seen to grow.
  field.transform.SetLocalScale({});
  ScaleTo(field.transform, 1.0f, 0.25f);
  PlayParticles(field);
  areaEffectSettings.SwitchPush(true);
}

Routine TankModeAirPulseSkill::Pulse(float force) {
  const EffectSettings& wave = waveEffectSettings;
  co_await Seconds(wave.pulseDelay);
  PlayParticles(*wave.particle);
  co_await Seconds(wave.delayBeforeForce);
  wave.effector->force = force;
  // The force starts at its full value and sinks to 0. The wait below is as long as the tween, so
  // the next wave cannot begin while this one is still fading.
  FieldTo(wave.effector, &Effector::force, 0, wave.weakeningDuration);
  co_await Seconds(wave.weakeningDuration);
}

}  // namespace Logic::Skills::TankMode

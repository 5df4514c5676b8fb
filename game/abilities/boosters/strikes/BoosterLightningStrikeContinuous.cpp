/*
 * When the cooldown ends, copies the bolt template, sets the copy's hit effect and settings, lets
 * it strike vertically and schedules its object for destruction. Each bolt is independent of the
 * last, so there is nothing to set up or dispose of.
 */
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/skills/lightning/LightningStrike.h"
#include "game/combat/effects/EffectManager.h"

namespace Logic::Boosters::Implementations {

// A bolt from the sky onto the road, again and again.
class BoosterLightningStrikeContinuous : public ABoosterContinuous {
 public:
  Ref<LightningStrike> boltTemplate;
  LightningStrike::LightningStrikeSettings settings;
  FIELDS(BoosterLightningStrikeContinuous, ABoosterContinuous, boltTemplate, settings)

 protected:
  void InitializeImplementation() override {}
  void DisposeImplementation() override {}
  void OnCooldownEnded() override;
};

void BoosterLightningStrikeContinuous::OnCooldownEnded() {
  Ref<LightningStrike> bolt = Copy(boltTemplate);
  bolt->HitEffect = EffectManager::EffectsType::BoosterLightningStrikeExplosion;
  bolt->Settings = settings;
  bolt->StrikeVertical();
  // Only the copy goes, after the delay; the template stays for the next strike.
  Destroy(Ref<SceneObject>(bolt->object), 3);
}

}  // namespace Logic::Boosters::Implementations

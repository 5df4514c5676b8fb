#pragma once
#include "game/combat/dot/ADot.h"
#include "game/combat/effects/EffectManager.h"

// Electricity: damage in ticks, and sparks on its target while it lasts.
class Electriciable : public ADot, public IElectriciable {
 public:
  Electriciable(Ref<SceneObject> target, TickHandler onDamageTick, SideProvider ownerSideProvider,
                DotMultipleActivationType activationType);

  EffectManager::EffectsType Effect = EffectManager::EffectsType::BoosterElectricity;

  void Dispose() override;

 private:
  void ShowEffect(StartArgs);
  void ReturnEffect(EndArgs);

  Ref<SceneObject> target, effect;
};

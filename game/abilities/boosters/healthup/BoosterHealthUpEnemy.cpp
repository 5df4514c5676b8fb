/*
 * Lowers the health of enemies through a wrapper that calls a lambda with an enemy's controller.
 * The lambda has BaseHealthKeeper note the health first, then adds the same implementation that
 * strengthens the player's weapon, here with a scaler below 1 by default.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/healthup/BaseHealthKeeper.h"
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpCatapult.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForEnemyWeapon.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/math/BoundingBox.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations {

// Less health for every enemy who is there, or comes while it lasts.
class BoosterHealthUpEnemy : public ABooster {
 public:
  RangedFloat healthScaler = 0.5f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealthUpEnemy, ABooster, healthScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::LambdaBoosterImpl_ForEnemyWeapon> impl;
};

std::unique_ptr<IBoosterSettings> BoosterHealthUpEnemy::Settings() const {
  // The size of the change without its sign: 0.5 gives 0.5, and so would 1.5.
  return Figures({Percent(std::abs(1 - healthScaler.Avg()))});
}

void BoosterHealthUpEnemy::Activate() {
  PlayActivationSound();
  PlayLater(this, fxSound, 0.2f);
  auto weaken = [this](WeaponController& enemy, BoosterPieces& pieces) {
    // Has to come before the boost, or the keeper would note health that is already lowered and
    // give that back.
    BaseHealthKeeper::Keep(enemy);
    auto& boost = AddPiece<Model::BoosterImpl_HealthUpCatapult>(pieces, std::vector{enemy.weapon});
    boost.HealthScaler = healthScaler;
    boost.Effect = Model::EffectsType::BoosterReduceHealth;
    // The effect's place is taken from the top centre of a bounding box.
    boost.EffectPositionGetter = &BoundingBox::CenterTop;
  };
  impl.emplace(weaken, DisposeEach);
  impl->Activate();
}

void BoosterHealthUpEnemy::Teardown() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations

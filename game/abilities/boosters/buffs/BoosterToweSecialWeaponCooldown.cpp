/*
 * Shortens the cooldown of the tower's special weapon by adding a multiplier to the
 * CooldownMultipliers of its control slot, under this booster's id. Activate finds the slot
 * through the gameplay controller, starts the multiplier and shows an effect at the button;
 * Teardown disposes of the multiplier.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/framework/Supporters.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/BoosterImpl_ExtraValues.h"
#include "game/core/extensions/RectTransformExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/ui/level/slots/LevelScene_TowerSpecialControlSlot.h"

namespace Logic::Boosters::Implementations {

// The tower's special weapon recharges sooner.
class BoosterToweSecialWeaponCooldown : public ABooster {
 public:
  RangedFloat cooldownScaler = 0.5f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterToweSecialWeaponCooldown, ABooster, cooldownScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  bool CanAssign() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::BoosterImpl_ExtraValues> cooldowner;
};

std::unique_ptr<IBoosterSettings> BoosterToweSecialWeaponCooldown::Settings() const {
  // Scalers of 0.5 and 1.5 both give 0.5, as abs drops the direction of the change.
  return Figures({Percent(std::abs(cooldownScaler.Avg() - 1))});
}

bool BoosterToweSecialWeaponCooldown::CanAssign() const { return HasSpecialWeapon(); }

void BoosterToweSecialWeaponCooldown::Activate() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  Ref<LevelScene_TowerSpecialControlSlot> slot = info ? info->specialWeaponButton : nullptr;
  // The slot holds the multipliers, so without it there is nothing to change, and no sound is
  // played either.
  if (!slot) return;
  PlayActivationSound();
  SoundsManager::PlaySound(fxSound);
  cooldowner.emplace(Id(), slot, &slot->CooldownMultipliers);
  // Set before Activate, as with the skills booster.
  cooldowner->Scaler = cooldownScaler;
  cooldowner->Activate();
  Rect button = GetBoundingWorldRect(dynamic_cast<RectTransform&>(slot->transform));
  // The effect sits at the button's upper corner, not its centre, and is a little smaller: a
  // button of 2 by 2 gives 1.68 by 1.68.
  Model::ShowCooldownEffect(button.Max(), button.Size() * 0.84f);
}

void BoosterToweSecialWeaponCooldown::Teardown() {
  if (cooldowner) cooldowner->Dispose();
}

}  // namespace Logic::Boosters::Implementations

/*
 * Shortens skill cooldowns by adding a multiplier to the skills manager's
 * SkillsCooldownMultipliers, the same set that ThothArmourModule writes to, under this booster's
 * id. Activate does nothing unless a skill is selected; otherwise it plays the sounds, starts the
 * multiplier and shows an effect over the skill buttons. Teardown disposes of the multiplier.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/BoosterImpl_ExtraValues.h"
#include "game/core/extensions/RectTransformExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/records/SkillType.h"
#include "game/ui/level/slots/UISkills.h"

namespace Logic::Boosters::Implementations {

// Skills recharge sooner.
class BoosterSkillsCooldown : public ABooster {
 public:
  RangedFloat skillsCooldownScaler = 0.5f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterSkillsCooldown, ABooster, skillsCooldownScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  bool CanAssign() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  static void ShowOverButtons();

  std::optional<Model::BoosterImpl_ExtraValues> cooldowner;
};

std::unique_ptr<IBoosterSettings> BoosterSkillsCooldown::Settings() const {
  // An average scaler of 0.5 gives 1 - 0.5 = 0.5, the part of the cooldown that is saved.
  return Figures({Percent(1 - skillsCooldownScaler.Avg())});
}

bool BoosterSkillsCooldown::CanAssign() const {
  const auto& skills = Global::SkillsManager::Instance();
  // One filled slot of the two is enough.
  return skills.GetSelectedSkillType(0) != SkillType::None || skills.GetSelectedSkillType(1) != SkillType::None;
}

void BoosterSkillsCooldown::Activate() {
  if (!CanAssign()) return;
  PlayActivationSound();
  SoundsManager::PlaySound(fxSound);
  Ref<Global::SkillsManager> skills = Global::SkillsManager::instance;
  cooldowner.emplace(Id(), skills, &skills->SkillsCooldownMultipliers);
  // The scaler has to be set before Activate puts the piece to work.
  cooldowner->Scaler = skillsCooldownScaler;
  cooldowner->Activate();
  ShowOverButtons();
}

void BoosterSkillsCooldown::Teardown() {
  if (cooldowner) cooldowner->Dispose();
}

void BoosterSkillsCooldown::ShowOverButtons() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  // The effect is only for show, so without buttons the cooldown still changes.
  if (!info || !info->skillButtons) return;
  std::vector<Ref<RectTransform>> buttons;
  for (const Ref<Transform>& child : info->skillButtons->transform.Children())
    if (auto* button = dynamic_cast<RectTransform*>(child.Get())) buttons.push_back(button);
  Rect all = GetWorldRect(buttons);
  // The effect is square and sized by the width alone: buttons spanning 10 units from x = 4 give a
  // size of 10.5 and a place at x = 2, halfway up.
  float size = all.width * 1.05f;
  Model::ShowCooldownEffect({all.x - 2, all.Center().y}, {size, size});
}

}  // namespace Logic::Boosters::Implementations

/*
 * Runs one whirlwind per activation: the routine places it left of the view, gives it its damage
 * and moves it past the right edge within the skill's duration. Listeners hear of the activation
 * half a second after the start, and the skill ends when the duration has run after that.
 */
#include "game/abilities/skills/SkillBase.h"
#include "game/abilities/skills/ground/Tornado.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelView.h"

namespace Logic::Skills {

// Sends a whirlwind from behind the tower across the whole field. Once sent, it outlives the skill.
class TornadoSkill : public SkillBase {
 public:
  float damagePerPhysicsFrame = 100;
  Ref<SceneObject> skillEffect;  // carries the Tornado
  FIELDS(TornadoSkill, SkillBase, damagePerPhysicsFrame, skillEffect)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

 private:
  Routine SkillWorking();
  void SendWhirlwind(float duration);
};

void TornadoSkill::ActivateSkill() {
  // A second call while the skill is active does nothing, so the one effect isn't sent twice.
  if (std::exchange(isActive, true)) return;
  StartRoutine(SkillWorking());
  SoundsManager::PlaySound("SkillTornado_activate");
}

Routine TornadoSkill::SkillWorking() {
  float duration = GetTargetValue(SkillUpgradeTarget::Duration, skillDuration);
  SendWhirlwind(duration);
  co_await Seconds(0.5f);
  EventManager::skillActivated(skillType);
  co_await Seconds(duration);
  DeactivateSkill();
}

void TornadoSkill::SendWhirlwind(float duration) {
  SetOutInView(*skillEffect, {-0.3f, 0.05f});
  // Percent scales the base damage: 150 with a base of 100 gives 150 per physics step.
  skillEffect->Get<Tornado>()->SetParams(GetTargetValue(SkillUpgradeTarget::Percent, 100) / 100 *
                                         damagePerPhysicsFrame);
  float end = LevelView::ToWorld({1.1f, 0.05f}).x;
  MoveXTo(skillEffect->transform, end, duration).Ease(Ease::Linear);
  // With a duration of 6 it arrives after 6 seconds and is destroyed after 6.5.
  Destroy(skillEffect, duration + 0.5f);
}

}  // namespace Logic::Skills

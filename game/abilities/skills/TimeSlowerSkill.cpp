#include "game/abilities/skills/SkillBase.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelView.h"
#include "runtime/time/Tween.h"

namespace Logic::Skills {

// Slows the whole game down, for its duration in real time.
class TimeSlowerSkill : public SkillBase {
 public:
  Ref<SceneObject> skillEffect;  // the sign in the corner of the view
  float targetTimeScale = 0.5f;
  FIELDS(TimeSlowerSkill, SkillBase, skillEffect, targetTimeScale)

  void ActivateSkill() override;
  void DeactivateSkill() override;

  void OnStart() override;
  void OnDestroyed() override { EndSlowMotion(); }

 private:
  void ShowEffect();
  Routine SkillWorking();
  void PauseSkill();
  void UnPauseSkill();
  void DeactivateSkillEarly() { DeactivateSkill(); }
  void EndSlowMotion();

  static inline Ref<TimeSlowerSkill> current;
  bool isPaused = false;
  int skillPausedCount = 0;
  float skillWorkTime = 0;  // in game time
  Tween loopSoundCall;
};

namespace {

// Physics keeps its 50 steps in a real second.
void SetGamePace(float scale) {
  Time::scale = scale;
  Time::step = scale * 0.02f;
}

}  // namespace

void TimeSlowerSkill::OnStart() {
  EventManager::slowMotionPaused.Add(this, &Self::PauseSkill);
  EventManager::slowMotionUnpaused.Add(this, &Self::UnPauseSkill);
  EventManager::disableSlowmoAtSceneChange.Add(this, &Self::DeactivateSkillEarly);
  skillWorkTime = 0;
}

// Who goes on after a loss may use it while the last one still runs, whose end would end this one's slow motion, too.
void TimeSlowerSkill::ActivateSkill() {
  if (isActive) return;
  if (current) current->DeactivateSkill();
  current = this;
  skillPausedCount = 0;
  isPaused = false;
  isActive = InitController::instance->isSlowmotionActive = true;
  SetGamePace(targetTimeScale);
  ShowEffect();
  EventManager::slowMotionStarted();
  StartRoutine(SkillWorking());
}

void TimeSlowerSkill::ShowEffect() {
  SoundsManager::PlaySound("SlowmotionStart", SoundRepeat::Once);
  loopSoundCall = CallAfter(SoundsManager::GetSoundDuration("SlowmotionStart") / 2, Clock::Game, this,
                            [this] { SoundsManager::PlayLoop("SlowmotionLoop", object.Id()); });
  skillEffect->transform.SetParent(nullptr);
  skillEffect->transform.SetPosition(LevelView::ToWorld({0.85f, 0.85f}));
  skillEffect->SetActive(true);
}

Routine TimeSlowerSkill::SkillWorking() {
  float duration = GetTargetValue(SkillUpgradeTarget::Duration, skillDuration);
  while (skillWorkTime < duration * targetTimeScale) {
    if (!isPaused) skillWorkTime += Time::frame;
    co_await NextFrame();
  }
  DeactivateSkill();
}

void TimeSlowerSkill::PauseSkill() {
  if (isActive && skillPausedCount++ == 0) isPaused = InitController::instance->isSlowmotionPaused = true;
}

// Whoever still holds the game's pause keeps it, as the window beneath the currency shop does. Slow motion follows it.
void TimeSlowerSkill::UnPauseSkill() {
  if (!isActive || skillPausedCount == 0 || --skillPausedCount > 0) return;
  isPaused = InitController::instance->isSlowmotionPaused = false;
  if (!PauseStack::IsGamePaused()) SetGamePace(targetTimeScale);
}

void TimeSlowerSkill::DeactivateSkill() {
  if (!isActive) return;
  EndSlowMotion();
  SoundsManager::PlaySound("SlowmotionStop");
  Destroy(object);
}

void TimeSlowerSkill::EndSlowMotion() {
  if (!std::exchange(isActive, false)) return;
  SetGamePace(1);
  SoundsManager::StopSound("SlowmotionLoop", object.Id());
  loopSoundCall.Kill();
  EventManager::slowMotionPaused.Remove(this, &Self::PauseSkill);
  EventManager::slowMotionUnpaused.Remove(this, &Self::UnPauseSkill);
  EventManager::disableSlowmoAtSceneChange.Remove(this, &Self::DeactivateSkillEarly);
  if (auto game = InitController::instance) game->isSlowmotionActive = game->isSlowmotionPaused = false;
  EventManager::slowMotionEnded();
  if (skillEffect) Destroy(skillEffect, 0.5f);
}

}  // namespace Logic::Skills

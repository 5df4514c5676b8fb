/*
 * Compares the game's global state with what a fresh scene expects, and writes each difference as
 * a short label with a space before it. Touch, the back key and the level type are judged at any
 * time. Clock, pause and input are judged only while no window is open, and sounds only outside a
 * fight. An empty text therefore means that no check which applied has found anything. The
 * equipment is written apart from this, as one plain sentence.
 */
#include "tools/source/director/Leftovers.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/ActivationStack.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/text/Format.h"

namespace {
// Three findings can come together: another track on top of the stack, a wanted track that nobody
// hears, and looped sounds still playing.
std::string StrangeSounds() {
  auto music = SoundsManager::BackgroundMusicStack.Top();  // none when the player has turned it off
  std::string found = music && music->value.MusicName != SoundsManager::MusicName_Background ? " other music" : "";
  auto isHeard = [&](const Ref<AudioSource>& source) {
    // Reads music without a check, so it may run only when there is a top entry; the condition
    // below tests that first.
    return source && source->IsPlaying() && source->volume > 0 && source->Name() == "Music: " + music->value.MusicName;
  };
  // With music switched on, one source of the expected name that plays above zero volume is
  // enough; one turned down to 0 still counts as silence.
  if (music && Logic::Global::DataManager::GetMusicState() && std::ranges::none_of(AudioSource::Playing(), isHeard))
    found += " silence";
  // Only loops matter here: a sound without one ends by itself.
  for (const Ref<AudioSource>& source : AudioSource::Playing())
    if (source && source->loop && source->Name().starts_with("Sounds: ")) found += " " + source->Name();
  return found;
}
}  // namespace

std::string Leftovers::Find() {
  std::string found;
  // Adds to the text rather than stopping at the first finding, so one call reports them all: "
  // dead touches a pause".
  auto check = [&](bool isLeft, const char* what) { found += isLeft ? std::string(" ") + what : ""; };
  const InitController& game = *InitController::instance;
  const bool isFight = static_cast<bool>(InfoGameplayController::instance);
  check(game.IsLevelForceSimplified() && game.levelType != LevelType::Bonus,
        "an easier level");  // he may buy one there
  check(!Touchables::enabled, "dead touches");
  Ref lessons = GameTutorial::TutorialSystemManager::instance;
  // A running tutorial may hold the back key, so it counts as dead only without one.
  check(!WindowManager::HandleBackButton && !(lessons && lessons->IsTutorialActive()), "a dead back key");
  if (!WindowManager::Utility::IsAnyWindowOpened()) {  // a window may hold all of these
    // Both are compared exactly, so any other step counts, however close to 0.02.
    check(Time::step != 0.02f || PauseStack::SlowmoInverceScaler() != 1, "slow time");
    check(game.isSlowmotionActive || game.isSlowmotionPaused, "slow motion");
    check(Time::scale != 1 || PauseStack::IsGamePaused() || !PauseStack::IsPausingAllowed(), "a pause");
    const InputManager& input = InputManager::Instance();
    check(input.isMapBlockInput || (isFight && !input.IsInputActive()), "blocked input");  // each fight opens its own
    check(WindowManager::RaycastBlocker().IsActive(), "a covered interface");
    check(UIBase::isOpenDonatPanel || UIBase::isOpenOfferPanel, "an open offer");
    check(SoundsManager::Instance().OutputTank().VolumeMultipliers().Multiplier() != 1, "a muted tank");
  }
  if (!isFight) found += StrangeSounds();
  return found;
}

// The managers must exist already, as each is used without a check.
std::string Leftovers::Equipment() {
  using namespace Logic::Global;
  const SkillsManager& skills = *SkillsManager::instance;
  return Format("weapon {0}, tower {1}, shield {2}, skills {3} and {4}, pet {5}",
                DataManager::instance->GetSelectedCatapult(), PlayerTowerManager::instance->GetSelectedTower(),
                ShieldController::instance->GetSelectedShield(), skills.GetSelectedSkillIndex(0),
                skills.GetSelectedSkillIndex(1), PlayerPetsManager::instance->GetSelectedItem());
}

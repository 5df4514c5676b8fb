/*
 * Shows the day and a bar of fallen enemies, pops up multiple kills and opens the window of the
 * win or loss. The level reports through the ILevelDisplay methods: InitProgressBar must come
 * before EnemyKilled, since it sets the share that each kill adds. EndGame and MultiKill only
 * start routines, which do the visible work after a short wait.
 */
#include "game/combat/effects/EffectManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/text/LocalizationManager.h"
#include "game/level/ILevelDisplay.h"
#include "game/level/statistics/StatisticController.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/widgets/WindowName.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"
#include "runtime/time/Time.h"

// A plain display that a level scene may use in place of the full one: the day, a bar of fallen enemies, and the way
// to the window of the end.
class OUIMainLevel : public UIBase, public Logic::Global::ILevelDisplay {
 public:
  Ref<SceneObject> gamePanel;
  Ref<Image> progressBarFiller;
  Ref<Text> dayNumberText;
  FIELDS(OUIMainLevel, UIBase, gamePanel, progressBarFiller, dayNumberText)

  bool isPaused = false, isEndgame = false;
  float progresBarStep = 0;  // one enemy's share

  bool QueuePassed() const override { return true; }
  void InitProgressBar(int totalEnemyCount) override;
  void EnemyKilled() override;
  void MultiKill(int number) override;
  void EndGame(bool isWin) override;

  void OnStart() override;

 private:
  Routine ShowEnd(bool isWin);
  Routine ShowMultiKill();

  std::string multiKillPopupText;  // until it is shown
};

void OUIMainLevel::OnStart() {
  Time::scale = 1;
  gamePanel->SetActive(true);
  progressBarFiller->fill = 0;
  dayNumberText->text =
      LocalizationManager::GetTextByKey("Day") + " " + std::to_string(InitController::instance->currentMapLevel + 1);
}

void OUIMainLevel::InitProgressBar(int totalEnemyCount) {
  // Four enemies give steps of 0.25. A count of zero is raised to 1, which avoids a division by
  // zero.
  progresBarStep = 1.0f / static_cast<float>(std::max(totalEnemyCount, 1));
}

void OUIMainLevel::EnemyKilled() { progressBarFiller->fill += progresBarStep; }

void OUIMainLevel::EndGame(bool isWin) {
  ClickSoundPlay();
  if (!isEndgame) StartRoutine(ShowEnd(isWin));
}

Routine OUIMainLevel::ShowEnd(bool isWin) {
  co_await Seconds(2);
  LoadWindow(ToText(isWin ? WindowName::Win : WindowName::Lost));
  gamePanel->SetActive(false);
  // No wait follows, so the routine still reaches its last line after the object is switched off.
  object.SetActive(false);
  isEndgame = true;
}

void OUIMainLevel::MultiKill(int number) {
  constexpr const char* captions[] = {"DOUBLE KILL", "TRIPPLE KILL", "MEGA KILL", "MONSTER KILL"};
  if (number < 2 || !object.IsActive()) return;
  // An empty text means that no popup is pending. Further kills within the half second only
  // replace the caption, so a quick series ends in one popup with the latest text.
  if (multiKillPopupText.empty()) StartRoutine(ShowMultiKill());
  // A number of 2 takes the first caption and 3 the second; 5 and above share the last.
  multiKillPopupText = captions[std::min(number, 5) - 2];
}

Routine OUIMainLevel::ShowMultiKill() {
  co_await Seconds(0.5f);
  auto& statistics = Logic::Global::StatisticController::Instance();
  // Counted once per popup, not per call, so a double kill that grows into a triple adds one here
  // and 5 to the accuracy bonus.
  statistics.doubleMurdersInLevel++;
  statistics.amountBonusPercentageAccuracy += 5;
  // Half the width and four sixths of the height: a screen 1080 high gives 720.
  Vector2 pixel{static_cast<float>(Screen::width / 2), static_cast<float>(Screen::height / 6 * 4)};
  // Taking the text also empties it, which lets the next MultiKill start a new routine.
  EffectManager::MultiKillPopup(Camera::Main()->ScreenToWorld(pixel), std::exchange(multiKillPopupText, ""),
                                gamePanel->transform);
}

/*
 * Checks the text on the card of an active endless booster, once for a booster limited by time and
 * once for one limited by waves. Each test copies the card from its template, activates it with a
 * booster and reads timerText as time or waves go by.
 */
#include "game/abilities/boosters/endless/ActiveEndlessBooster.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/stairs/UISingleSceneStairsIndicatorItem.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
using StairsCard = MoneyTest;

// As the display of the classic siege, which makes way for the offer of a continue.
TEST_F(StairsCard, CountsOnOnceItsDisplayIsBack) {
  Calendar::Set(DateTime(2030, 5, 1, 12));
  SceneObject& display = SceneObject::Create("Display");
  auto card =
      Copy(Content::LoadTemplate("UI/Endless/StairsCard"), display.transform)->Get<UISingleSceneStairsIndicatorItem>();
  card->Activate(std::make_shared<Logic::Boosters::ActiveEndlessBooster>(
      BoosterId::HealStickmanContinuous_8, std::vector<BoosterScope>{{EndlessBoosterScope::Duration, 240}}));
  Play(10);
  EXPECT_EQ(card->timerText->text, "03:50");
  // Time goes on while the card is hidden: 240 - 3 * 10 leaves 210 seconds, shown as 03:30, not
  // 03:40.
  display.SetActive(false);
  Play(10);
  display.SetActive(true);
  Play(10);
  EXPECT_EQ(card->timerText->text, "03:30");
  Calendar::Reset();
}

TEST_F(StairsCard, LeavesWithTheLastCount) {
  auto card = Copy(Content::LoadTemplate("UI/Endless/StairsCard"))->Get<UISingleSceneStairsIndicatorItem>();
  auto booster = std::make_shared<Logic::Boosters::ActiveEndlessBooster>(
      BoosterId::HealStickmanContinuous_8, std::vector<BoosterScope>{{EndlessBoosterScope::Waves, 2}});
  booster->LaunchConditions();
  card->Activate(booster);
  EndlessAccessModule::onWaveCompleted(1);
  Play(3);
  EXPECT_EQ(card->timerText->text, "1 / 2");
  // No frame passes before the check, so the card has to write its last count within this call.
  EndlessAccessModule::onWaveCompleted(2);
  EXPECT_EQ(card->timerText->text, "2 / 2");
}
}  // namespace

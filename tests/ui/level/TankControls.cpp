/*
 * Tests two displays of the tank mode: the buttons of the skills and the counter of kills. Each
 * test builds its display from templates, triggers it once and compares what it shows at chosen
 * moments.
 */
#include "game/core/events/EventManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/display/KillsCounter.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/levels/controls/TankMode_SkillUIControl.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "tests/ui/UiTest.h"

using TankControls = UiTest;

TEST_F(TankControls, OneSkillLocksBothUntilItHasRecharged) {
  auto& garage = Logic::Global::GameMode::TankMode::TankModeManager::TankModel();
  auto repair = garage.Skills()[1], rain = garage.Skills()[2];  // the repair lasts 4 s and recharges in 1
  repair->SetCount(1);
  rain->SetCount(3);
  auto& buttons = SceneObject::Create("Skills").Add<TankMode_SkillUIControl>();
  for (int i = 0; i < 2; i++)
    buttons.items.push_back(Copy(Content::LoadTemplate("UI/Level/Tank/Skill"))->Get<TankMode_SkillControlItem>());
  // The callback ignores the index it gets and uses the repair, which fits because only the first
  // button is clicked.
  buttons.Initialize({repair, rain}, [repair](int) { return repair->TryUse(); });
  auto &used = *buttons.items[0], &other = *buttons.items[1];

  used.itemButton->Click();
  Wait(3);
  // 3 of the 4 seconds are over, so a quarter of the bar is left.
  EXPECT_NEAR(used.itemProgress->fill, 0.25f, 0.02f);
  Wait(1.5f);
  // 4.5 s after the click the repair is over and half of its one second of recharging is done.
  EXPECT_NEAR(used.itemProgress->fill, 0.5f, 0.05f);
  EXPECT_EQ(used.itemCount->text, "0");
  // The rain still has its 3 uses, so only the repair that is recharging can lock it.
  EXPECT_FALSE(other.itemButton->interactable);
  // This makes 5.1 s, just past 4 + 1. The single repair is spent, so its button disappears
  // instead of unlocking.
  Wait(0.6f);
  EXPECT_TRUE(other.itemButton->interactable);
  EXPECT_FALSE(used.object.IsActive());
}

TEST_F(TankControls, KillsAreShownOnceAllHaveCountedThem) {
  Ref<SceneObject> plate = Copy(Content::LoadTemplate("UI/Level/Tank/Counter"));
  // Kept inactive until the counter has its label, so that it is not enabled without one.
  plate->SetActive(false);
  Ref<Text> number = plate->Add<KillsCounter>().label = plate->GetBelow<Text>(Inactive::Include);
  plate->SetActive(true);
  EXPECT_EQ(number->text, "0");
  // The reset comes before the count is set, so a 3 on the label shows that the number was read
  // later than in this call.
  Logic::Global::StatisticController::LevelStatisticsReset();
  Logic::Global::StatisticController::Instance().enemiesKilledInLevel = 3;
  Wait(0.1f);
  EXPECT_EQ(number->text, "3");
  // The number swells when it changes and is back at its size within 0.4 s.
  EXPECT_GT(number->transform.LocalScale().x, 1);
  Wait(0.3f);
  EXPECT_NEAR(number->transform.LocalScale().x, 1, 1e-4);
}

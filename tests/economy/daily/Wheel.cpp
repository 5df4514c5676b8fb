/*
 * Tests the fortune wheel: the price of a gold spin, the refusal of a spin that cannot be paid,
 * the drawing of the winner and the keeping of the prizes in a file. Restore puts the wheel into a
 * chosen state by reading a saved container, as if it came from the player's file. The classic
 * wheel and its filler are tested apart from the newer FortuneWheel, with which they share little
 * but the purse.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/wheel/FortuneWheel.h"
#include "game/economy/wheel/FortuneWheelSaveGameContainer.h"
#include "game/economy/wheel/classic/UIWheelFortune.h"
#include "game/economy/wheel/classic/WheelFortuneFiller.h"
#include "runtime/content/Content.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
using SpinType = FortuneWheelSpinType;

class LuckyWheel : public MoneyTest {
 protected:
  // TrySpin gets the callback to run when the spin is granted; with SpinUsed the spin is marked as
  // spent without a wheel on screen.
  static void SpinOnce() { ASSERT_TRUE(FortuneWheel::TrySpin(&FortuneWheel::SpinUsed)); }
  static void Restore(SpinType type, int price, bool premium = false) {
    FortuneWheelSaveGameContainer{static_cast<int>(type), -1, 0, price, premium}.ReadData();
  }
};

TEST_F(LuckyWheel, PricesGoldSpinsByTheLevel) {
  SpinOnce();
  // At level 10 bases of 100 and 150 both come out 50 higher, at level 40 a base of 100 is
  // doubled, a base of 20 is lifted to 100, and premium turns 100 into 400.
  for (auto [base, level, premium, price] : {std::tuple{100, 0, false, 100},
                                             {100, 10, false, 150},
                                             {150, 10, false, 200},
                                             {100, 40, false, 200},
                                             {20, 0, false, 100},
                                             {100, 0, true, 400}}) {
    Logic::Global::DataManager::instance->LastOpenedLevel = level;
    Restore(SpinType::Gold, base, premium);
    EXPECT_EQ(FortuneWheel::GetCurrentSpinSetup().price, price) << base << " at level " << level;
  }
}

TEST_F(LuckyWheel, RefusesASpinThatCannotBePaid) {
  SpinOnce();
  Restore(SpinType::Gold, 100);
  Logic::Global::DataManager::instance->SetPlayerMoney(99);
  // The callback fails the test if it is called at all, and the purse must keep its 99.
  EXPECT_FALSE(FortuneWheel::TrySpin([] { ADD_FAILURE() << "it spun"; }));
  EXPECT_EQ(Logic::Global::DataManager::instance->PlayerMoney, 99);
}

TEST_F(LuckyWheel, TheClassicOneSendsAPlayerWithoutGoldToTheJewels) {
  // A lambda without captures can reach this only because it is static. It is set again on the
  // next line, so that a repeated run does not start with the old answer.
  static Model::CurrencyType offered;
  offered = Model::CurrencyType::Gold;
  // The plus turns the lambda into a plain function pointer, so the same value can be handed to
  // RemoveListener later.
  auto onTooPoor = +[](const Hashtable& message) { offered = message.Get<Model::CurrencyType>("type"); };
  EventManager::AddListener(GameEventType::ON_CURRENCY_NOT_ENOUGH, onTooPoor);
  Logic::Global::DataManager::instance->SetPlayerMoney(499);
  Copy(Content::LoadTemplate("UI/Windows/Disabled(removed textures references)/WheelFortune"))
      ->GetBelow<UIWheelFortune>(Inactive::Include)
      ->OnButtonClickSpinForGold();
  EventManager::RemoveListener(GameEventType::ON_CURRENCY_NOT_ENOUGH, onTooPoor);
  EXPECT_EQ(offered, Model::CurrencyType::Jewel);
}

TEST_F(LuckyWheel, KeepsItsPrizesInAFileAndDrawsNewOnesWithoutIt) {
  // The prizes are compared as JSON text, which covers all the written fields of the sectors at
  // once.
  auto prizes = [] {
    return ToJson(FortuneWheelContainer::List(FortuneWheel::Container().begin(), FortuneWheel::Container().end()));
  };
  std::string before = prizes();
  FortuneWheel::instance->TimerExpired();
  EXPECT_EQ(prizes(), before);

  Saved::Rest();
  // remove returns false when there was no file, so this also proves that the prizes had been
  // saved.
  ASSERT_TRUE(std::filesystem::remove(std::filesystem::path(Saved::Folder()) / "Common/Data/Customize/Wheel.dat"));
  FortuneWheel::instance->TimerExpired();
  EXPECT_EQ(FortuneWheel::Container().Count(), 8);
  EXPECT_NE(prizes(), before);
}

TEST_F(LuckyWheel, NeverLandsOnASectorThatIsLeftOut) {
  GamePrizeRewardItem gold{.itemCount = 1, .itemType = ShopPanelDataType::Gold};
  // The first field leaves a sector out and the third is its weight. If the jackpot were counted,
  // it would win about 900 draws in 901, so fifty draws would show it.
  FortuneWheelContainer::List sectors{
      {false, gold, 0, "Empty"}, {true, gold, 900, "Jackpot"}, {false, gold, 1, "Plain"}};
  int winner = 0;
  for (int draw = 0; draw < 50; draw++) {
    FortuneWheel::CalculateWinner(sectors, winner, false);
    ASSERT_EQ(winner, 2);
  }
  // What remains is a sector of weight 0 and one that is left out, so there is no winner to find.
  sectors.pop_back();
  EXPECT_FALSE(FortuneWheel::CalculateWinner(sectors, winner, false));
}

TEST_F(LuckyWheel, ClassicSectorOfLockedSkillsHoldsShots) {
  const PrizeVariant& variant =
      WheelFortuneFiller::ChooseVariant(*WheelFortuneManager::Instance().LoadWheelFortuneData(), 0);
  auto skills = std::ranges::find(variant.prizeSlots, PrizeType::Skill, &WheelFortunePrize::prizeType);
  // With nothing handed over in its last two arguments, the filler has to put a projectile into
  // the skill slot.
  EXPECT_EQ(WheelFortuneFiller(variant, {}, {}).Fill(*skills).prizeType.prizeType,
            WheelFortunePrizeType::PrizeType::Projectile);
}

}  // namespace

/*
 * Each test writes a small template of its own into the temporary folder, mounts it as content and
 * copies a cell from it. The template extends one of the game's own and adds the cell component
 * with its references and sample values. The tests then show the cell, or ask whether it can be
 * shown, and read its texts and buttons.
 */
#include <fstream>

#include "game/data/records/endless/EndlessModePrices.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "game/monetisation/currencyshop/cells/DonationPanelPackItem.h"
#include "game/monetisation/currencyshop/cells/DonationPanelPrizeTankPackItem.h"
#include "game/monetisation/currencyshop/cells/DonationPanelTicketItem.h"
#include "game/monetisation/tankpacks/TankPackData.h"
#include "game/ui/framework/widgets/buttons/UIPriceButton.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
// The cells whose goods are not on sale yet, with sample records.
class LaterCell : public MoneyTest {
 protected:
  void TearDown() override {
    // The game is shut down first, so that nothing copied from the test templates is left when
    // they are unmounted.
    MoneyTest::TearDown();
    Content::Unmount("Test/");
  }
  // Expects rest to be the remaining members of a JSON object, without its braces. The cell
  // belongs to the copied object in the scene, and the reference is good only as long as that
  // lives.
  template <class Cell>
  Cell& Make(const std::string& frame, const std::string& rest) {
    // The stream is a temporary and closes at the end of this statement, so the file is complete
    // before it is mounted.
    std::ofstream(folder.path / "Cell.json") << R"({ "extends": "UI/)" << frame << R"(", )" << rest << " }";
    // The name of the running test makes the template's name, so no two of these tests share one.
    std::string name = std::string("Test/") + testing::UnitTest::GetInstance()->current_test_info()->name();
    Content::Mount(name + ".json", folder.path / "Cell.json");
    return *Copy(Content::LoadTemplate(name))->Get<Cell>();
  }
  template <class Record>
  static Record& Sample() {
    auto* record = new Record;
    // The id in the name keeps several samples apart.
    Content::Adopt(*record, "Test/Record" + std::to_string(record->Id()));
    return *record;
  }
};

TEST_F(LaterCell, ATankPackShowsItsPrice) {
  auto& cell = Make<DonationPanelPrizeTankPackItem>("CurrencyShop/SingleCell", R"("components": [
      { "type": "DonationPanelPrizeTankPackItem", "itemButton": "#Buy", "currencyControl": "#Buy", "buttonToggle": "#",
        "pack": { "type": "Logic.IAP.TankPacks.TankPackData", "discountPrice": "4.99$", "tittleNameKey": "Gold" } } ])");
  cell.ShowItem();
  Play(0.1f);
  EXPECT_TRUE(cell.itemButton->IsActive());
  EXPECT_EQ(cell.currencyControl->globalCurrencyText->text, "4.99$");
}

TEST_F(LaterCell, ASupporterPackWithoutItsRecordStaysHidden) {
  // No pack is given here, and that alone must keep the cell from being shown.
  auto& cell = Make<DonationPanelPackItem>("CurrencyShop/SingleCell", R"("components": [
      { "type": "DonationPanelPackItem", "itemButton": "#Buy", "currencyControl": "#Buy", "buttonToggle": "#",
        "chestObject": "#Picture" } ])");
  EXPECT_FALSE(cell.CanShow());
}

TEST_F(LaterCell, TicketsShowTheirPackAndAreNotSoldWithoutJewels) {
  if (!EndlessAccessModule::instance)
    EndlessAccessModule::instance = SceneObject::Create("Tickets").Add<EndlessAccessModule>();
  auto& prices = Sample<EndlessModePrices>();
  // The cell has itemIndex 1 and takes this big pack. Its price of 40 is what the button has to
  // show, so the record must be in place before ShowItem.
  prices.ticketBigPrice = {{}, Model::CurrencyType::Jewel, 40, 5};
  EndlessAccessModule::instance->endlessPrices = prices;
  auto& cell = Make<DonationPanelTicketItem>("Elements/PriceButton", R"("components": [
      { "type": "DonationPanelTicketItem", "itemButton": "#", "priceButton": "#", "itemIndex": 1 } ])");
  cell.ShowItem();
  EXPECT_EQ(cell.priceButton->priceText->text, "40");
  // The player has no jewels, so the purchase must be refused and the count must stay at zero and
  // not sink to -40.
  cell.priceButton->onButtonClick();
  EXPECT_EQ(GameCurrencyManager::Instance().GetCurrencyCount(Model::CurrencyType::Jewel), 0);
}
}  // namespace

/*
 * Takes purchases, prizes and seasons of decorations through restarts and broken storage. Start()
 * builds the managers anew on the same folder, so what a test finds after it has been saved and
 * read back. Two stores have to agree: the packed file Decorations.dat, and the saved values,
 * which hold the jewels and the digest of the file's text. Several tests damage, block or withhold
 * one of them and check which is believed.
 */
#include "game/core/events/EventManager.h"
#include "game/data/customization/DecorationModule.h"
#include "game/data/customization/PlayerCustomization.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/currency/GameCurrencyGoldItem.h"
#include "game/economy/currency/GameCurrencyJewelItem.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "runtime/storage/SaveFile.h"
#include "tests/data/saves/SavedGoods.h"
#include "tests/storage/FullDisk.h"
#include "tests/storage/PowerCut.h"

namespace {
// Summer, autumn after level 10, winter after level 20, and a village for 30 jewels. Start() forgets all that waits.
class DecorationTest : public SavedGoods {
 protected:
  using enum DecorationTheme;

  void AddManagers() override {
    game->Add<Logic::Global::DataManager>();
    game->Add<WeaponDataLoader>().playerWeapons = {NewRecord<WeaponData>()};
    auto& jewels = game->Add<GameCurrencyJewelItem>();
    jewels.currencyType = Model::CurrencyType::Jewel;
    jewels.InitializeItem();
    game->Add<GameCurrencyManager>().currencyItems = {&game->Add<GameCurrencyGoldItem>(), &jewels};
    DecorationModule& module = game->Add<DecorationModule>();
    // The first pair gives the list its type. Winter stands before Autumn, so the order of the
    // list differs from that of the levels. Summer and Village both have level 0 and so get no
    // matchSeason.
    for (auto [theme, level] : {std::pair(Summer, 0), {Winter, 20}, {Autumn, 10}, {Village, 0}}) {
      Ref<DecorationThemeData> data = module.decorationThemes.emplace_back(NewRecord<DecorationThemeData>());
      data->theme = theme;
      data->unlockLevel = level;
      data->matchSeason = level > 0;
      data->canBePurchased = data->isPremiumTheme = theme == Village;
      data->itemJewelPrice = 30;
    }
    game->Add<PlayerCustomization>().modules = {&module};
  }

  static DecorationModule& Module() { return *PlayerCustomization::GetDecorationModule(); }
  // Takes a level counted from one, while the statistics and the event count from zero. The
  // statistic is written first, so that whoever hears the event finds the level already won.
  static void Win(int level) {
    Logic::Global::DataManager::instance->SetLevelStatistic(level - 1, 1);
    EventManager::levelCompleted(level - 1, false);
  }
  std::string File(const char* ending = "") const {
    return Saved::Folder() + "/Common/Data/Customize/Decorations.dat" + ending;
  }
};

TEST_F(DecorationTest, APurchaseIsPaidOnceAndSavedWithItsPrice) {
  Saved::SetInt("PlayerCurrency_Jewel", 70);
  Start();
  EXPECT_TRUE(Module().PurchaseTheme(Module().Item(Village)));
  // The 40 jewels left would pay the price of 30 again, so this refusal comes from the theme being
  // owned. No time is passed before Start(), so the purchase has to be saved at once.
  EXPECT_FALSE(Module().PurchaseTheme(Module().Item(Village)));
  Start();
  EXPECT_EQ(Module().EquippedTheme(), Village);
  EXPECT_EQ(Saved::GetInt("PlayerCurrency_Jewel"), 40);
}

TEST_F(DecorationTest, APrizeIsSavedAfterTwoSecondsOrAtAPause) {
  Start();
  Module().PrizeTheme(Village);
  Pass(2.1f);
  Start();
  Module().PrizeTheme(Winter);
  PlayerCustomization::instance->OnPause(true);
  Start();
  EXPECT_TRUE(Module().IsThemePurchased(Village) && Module().IsThemePurchased(Winter));
}

TEST_F(DecorationTest, TheLatestSeasonComesByItselfButSparesAPremiumTheme) {
  Start();
  // Level 10 is won last, yet Winter stays, since its level 20 is the higher.
  for (int level : {20, 10}) Win(level);
  EXPECT_EQ(Module().EquippedTheme(), Winter);
  Module().PrizeTheme(Village);
  Module().EquipTheme(Village);
  Win(21);
  EXPECT_EQ(Module().EquippedTheme(), Village);
}

TEST_F(DecorationTest, AFileThatCannotBeReadIsPutAside) {
  Start();
  Saved::Rest();
  std::string half = SaveFile::Read(File())->substr(0, 40);
  SaveFile::Write(File(), half);
  ExpectError("Error in json file read: ");
  Start();
  EXPECT_EQ(SaveFile::Read(File(".bad1")), half);
  Saved::Rest();
  // This file can be read, but its digest is not the saved one, so its autumn is refused. It goes
  // to .bad2 because .bad1 is taken and must keep the first file.
  SaveFile::Write(File(), SaveFile::Pack(R"({"et":2})"));
  Start();
  EXPECT_EQ(Module().EquippedTheme(), Summer);
  EXPECT_TRUE(SaveFile::Read(File(".bad2")));
}

TEST_F(DecorationTest, AnEarlierVersionsInterruptedWriteHoldsExactlyWhenItsDigestWasSaved) {
  for (const char* error : {"can't be saved", "can't be opened", "copy of the saved values"}) ExpectError(error);
  Start();
  Saved::Rest();
  std::string autumn = R"({"et":2})";
  SaveFile::Write(File(".next"), SaveFile::Pack(autumn));
  Start();
  EXPECT_EQ(Module().EquippedTheme(), Summer);
  Saved::Rest();
  SaveFile::Write(File(".next"), SaveFile::Pack(autumn));
  Saved::SetText("Customization_MainSave", Md5(autumn));
  Saved::Open("");
  // The first pass, on a full disk, must take up the waiting autumn without losing it, as the
  // second has to find it again. FullDisk lasts to the end of its pass, after the saved values are
  // closed.
  for (bool isFull : {true, false}) {
    std::optional<FullDisk> disk;
    if (isFull) disk.emplace();
    Saved::Open(folder.path);
    Start();
    EXPECT_EQ(Module().EquippedTheme(), Autumn);
    Saved::Open("");
  }
  Saved::Open(folder.path);
  EXPECT_FALSE(SaveFile::Read(File(".bad1")));
}

TEST_F(DecorationTest, WhatIsOwnedSurvivesTheLossOfPower) {
  Saved::SetInt("PlayerCurrency_Jewel", 70);
  Start();
  EXPECT_TRUE(Module().PurchaseTheme(Module().Item(Village)));
  Saved::Open("");
  Saved::Open(folder.path);
  Start();
  PowerCut cut(folder.path);
  for (DecorationTheme theme : {Summer, Village}) {
    Module().EquipTheme(theme);
    Module().SaveDecorations();
    Pass(2.1f);
    // Summer is followed by Rest() and Village is not, so Summer is the theme expected after the
    // cut, while the purchase made earlier has to remain.
    if (theme == Summer) Saved::Rest();
  }
  cut.Strike();
  Quit();
  Saved::Open("");
  cut.LeaveWhatWasSynced();
  Saved::Open(folder.path);
  Start();
  EXPECT_TRUE(Module().IsThemePurchased(Village));
  EXPECT_EQ(Module().EquippedTheme(), Summer) << "as it was when nobody played";
  EXPECT_EQ(Saved::GetInt("PlayerCurrency_Jewel"), 40);
}

TEST_F(DecorationTest, AFileThatCannotBeWrittenWaits) {
  ExpectError("Error in json file save: ");
  // A folder that is not empty stands where the new file would be written, which makes the write
  // fail.
  std::filesystem::create_directories(File(".new") + "/in the way");
  for (bool isInTheWay : {true, false}) {
    Start();
    // The prize is given in the first pass alone, so the second can write it only if it outlived a
    // restart without the file.
    if (isInTheWay) Module().PrizeTheme(Village);
    Pass(2.1f);
    if (!isInTheWay) std::filesystem::remove_all(File(".new"));
    Quit();
    Saved::Open(folder.path);
    EXPECT_EQ(std::filesystem::exists(File()), !isInTheWay);
  }
  Start();
  EXPECT_TRUE(Module().IsThemePurchased(Village));
}

TEST_F(DecorationTest, APurchaseSurvivesTheLossOfTheSavedValues) {
  for (const char* error : {"are damaged", "last good copy"}) ExpectError(error);
  Saved::SetInt("PlayerCurrency_Jewel", 70);
  Start();
  Saved::Open(folder.path);  // makes the copy
  Start();
  // Bought after the copy was made, so the copy that replaces the damaged values cannot know this
  // purchase or the digest that goes with it.
  EXPECT_TRUE(Module().PurchaseTheme(Module().Item(Village)));
  Quit();
  Saved::Open("");
  SaveFile::Write(folder.path / "saved.db", "no saved values any more");
  Saved::Open(folder.path);
  Start();
  EXPECT_TRUE(Module().IsThemePurchased(Village));
  // From then on the digest counts again.
  SaveFile::Write(File(), SaveFile::Pack(R"({"et":2})"));
  Start();
  EXPECT_NE(Module().EquippedTheme(), Autumn);
}

TEST_F(DecorationTest, APlainFileWithoutADigestIsAdopted) {
  // The three bytes in front are the UTF-8 byte order mark, which is not part of the text whose
  // digest is saved.
  SaveFile::Write(File(), "\xEF\xBB\xBF{\"id\":3,\"p\":1}");
  SafeJsonFile<DecorationThemeItem> file(File());
  file.SetCryptographyUsage(false);
  file.SetCheckFileHash(true, "Digest");
  EXPECT_TRUE(file.ReadSaveFile().value().IsPurchased());
  EXPECT_EQ(Saved::GetText("Digest"), Md5(R"({"id":3,"p":1})"));
}
}  // namespace

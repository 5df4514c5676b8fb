/*
 * Shows the panel that advertises other games and reads prices as a device writes them. ShowPanel
 * restarts the game, writes a list of three games, lets a local server answer with a chosen
 * picture and returns the carousel built from them. What earlier panels stored outlives the
 * restart, and the tests about opened games and refused pictures rely on it. They move the
 * calendar three days before they expect a changed list to be read.
 */
#include "game/monetisation/promo/PromoFiles.h"
#include "game/monetisation/promo/paid/CurrencyPrice.h"
#include "game/monetisation/promo/panel/OpenUrl.h"
#include "game/monetisation/promo/panel/PromoModule.h"
#include "game/monetisation/promo/panel/contentController.h"
#include "game/monetisation/store/StringPriceExtensions.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/text/Format.h"
#include "tests/services/LocalServer.h"
#include "tests/services/ServicesTest.h"

namespace OtherGamesTests {
class OtherGames : public ServicesTest {
 protected:
  // The panel anew, as at a start of the game, with three games. One of them has a name that tries to leave the folder.
  contentController& ShowPanel(int versionOfFirst = 1, const std::string& picture = SaveFile::Pack("any picture")) {
    Restart();
    pictures.Answer(picture);
    std::string games;
    // The string is empty only in the first pass, so only "../One" gets the given version and no
    // comma before it; the others stay at version 1.
    for (std::string name : {"../One", "Two", "Three"})
      games += FormatFixed(R"({0}{{"PackageName":"{1}","NameGame":"{1}","VersionImage":{2},"urlImage":"{3}"}})",
                           games.empty() ? "" : ",", name, games.empty() ? versionOfFirst : 1, pictureAddress);
    SaveFile::Write(Served("games.json"), R"({"fields":[)" + games + "]}");
    Ref<SceneObject> panel =
        Copy(Content::LoadTemplate("UI/Promo/Panel"), Copy(Content::LoadTemplate("UI/Screen"))->transform);
    // The address is set between the copying and the first frame, before the panel starts to read.
    panel->Get<Promo::PromoModule>()->UrlJson = Download::AddressOfFile(Served("games.json"));
    Play(0.5f);
    return *contentController::Instance;
  }
  std::string Served(const std::string& name) const { return std::filesystem::path(folder.path) / "server" / name; }

  LocalServer pictures;
  std::string pictureAddress = pictures.Address();
};

TEST_F(OtherGames, RunBackAndForthAndSnapAfterADrag) {
  contentController& carousel = ShowPanel();
  ASSERT_EQ(carousel.CountImage(), 3);
  // The slash in the name has become an underscore, so the picture stays in its folder.
  EXPECT_TRUE(PromoFiles::Read(".._One.png"));
  // Three pictures stand 160 apart, at 0, 160 and 320. The carousel turns round at either end
  // instead of jumping back to the start.
  for (int stop : {160, 320, 160, 0, 160}) {
    Play(5.6f);
    EXPECT_EQ(carousel.positionYContent, stop);
  }
  // The nearest stop wins: 250 is 1.56 steps and goes to 320, 230 is 1.44 steps and goes to 160.
  // Beyond the ends, 440 is held at 320 and -120 at 0.
  for (auto [dragged, stop] : {std::pair{250.0f, 320}, {230, 160}, {440, 320}, {-120, 0}}) {
    RectTransform::Of(carousel.content->transform).SetPlace({0, dragged});
    carousel.SnapAfterDrag();
    EXPECT_EQ(carousel.positionYContent, stop);
  }
}

TEST_F(OtherGames, AnOpenedOneComesAgainOnlyWithANewPicture) {
  ShowPanel();
  Promo::PromoModule::PressPromo("../One");
  Promo::PromoModule::instance->ClosePromo();
  EXPECT_EQ(ShowPanel(2).CountImage(), 2);  // the new document is not due yet
  Calendar::Move(TimeSpan::FromDays(3));
  EXPECT_EQ(ShowPanel(2).CountImage(), 3);
}

TEST_F(OtherGames, TakeNoPictureThatIsHugeOrTheDevicesOwn) {
  std::string huge = SaveFile::Pack("a picture that says it were 20,000 pixels wide");
  // Bytes 16 to 19 of a PNG hold its width, highest byte first, and 0x4e20 is 20,000. The length
  // of 4 is given because the text begins with zero bytes.
  huge.replace(16, 4, std::string("\0\0\x4e\x20", 4));
  EXPECT_EQ(ShowPanel(1, huge).CountImage(), 0);
  // All three were fetched, so they were turned down by their content and not left unasked.
  EXPECT_EQ(pictures.requests, 3);
  SaveFile::Write(Served("own.png"), SaveFile::Pack("a photograph"));
  pictureAddress = Download::AddressOfFile(Served("own.png"));
  Calendar::Move(TimeSpan::FromDays(3));
  EXPECT_EQ(ShowPanel(2).CountImage(), 0);
  EXPECT_NE(PromoFiles::Read("Two.png"), SaveFile::Read(Served("own.png")));
}

TEST_F(OtherGames, APriceIsReadInTheFormatOfTheDevice) {
  Separators before = Separators::device;
  // In "en" the comma groups thousands, so "4,99" is 499. In "de" a dot before three digits groups
  // them, as in "1.234", but before two digits it is a decimal point, as in "9.99".
  for (auto [locale, text, price] : {std::tuple{"en", "$1,234.56", 1234.56f},
                                     {"en", "4,99", 499},
                                     {"de", "1.234,56 €", 1234.56f},
                                     {"de", "4,99", 4.99f},
                                     {"de", "1.234", 1234},
                                     {"de", "9.99", 9.99f}}) {  // as the game's own prices are written
    Separators::device = Separators::Of(locale);
    float value = 0;
    EXPECT_TRUE(StringPriceExtensions::TryParsePrice(text, value));
    EXPECT_FLOAT_EQ(value, price) << locale << " " << text;
  }
  Separators::device = before;
}

TEST_F(OtherGames, APriceShowsItsCurrencySmaller) {
  using namespace UI::Iap::Promotions;
  // 4.99 times 0.8 is 3.992, shown as 3.99; the factors 1 and 0.6 become the two sizes in percent.
  EXPECT_EQ(CurrencyPriceExtensions::ToStringRich(CurrencyPrice(4.99f) * 0.8f, 1, 0.6f),
            "<size=100%>3.99<size=60%>$</size>");
}
}  // namespace OtherGamesTests

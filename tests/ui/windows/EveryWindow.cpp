// Whatever window has a line in WindowHandler and a template is tried here, at every size and in every language.
#include <regex>

#include "game/core/text/LocalizationManager.h"
#include "game/economy/daily/DailyRewardManager.h"
#include "game/economy/rewards/windows/UIItemOpenedWindow.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/rookiepacks/RookiePacksLogic.h"
#include "game/ui/framework/widgets/FakeLoadingScreen.h"
#include "game/ui/framework/widgets/UIDialogWindow.h"
#include "runtime/Log.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/input/Screen.h"
#include "runtime/storage/Saved.h"
#include "tests/monetisation/OfferIntroductions.h"
#include "tests/ui/level/LevelUiTest.h"

namespace {
// Saves pack 0 as the last one shown, with the present moment as its date, before the check, so
// that the offer is running when the window looks for it. The window itself is told nothing.
void BeginRookiePack(AWindowBase&) {
  using Logic::IAP::RookiePack::RookiePacksLogic;
  Saved::SetInt(RookiePacksLogic::PPRookiePackLastShowed, 0);
  Saved::SetText(RookiePacksLogic::PPRookiePackDateSaveString, Calendar::Now().ToStored());
  IAPStoreManager::instance->rookieIAP->CheckRookiePack();
}

// Fills the dialog with texts of the current language, so it has to run anew each time the
// language changes.
void AskToLeave(AWindowBase& window) {
  window.Get<UICanvas::Window::Common::UIDialogWindow>()->SetDialogInfo(
      LocalizationManager::GetTextByKey("ExitMode"), LocalizationManager::GetTextByKey("GoToShop"), {}, {});
}

// What a window has to be told by whoever opens it, by the name of its template.
const std::map<std::string, std::function<void(AWindowBase&)>> windowIntroductions = {
    {"DialogWindow", AskToLeave},
    {"DialogWindowLongText", AskToLeave},
    {"PaywallIAPPropose", OfferIntroductions::Paywall},
    {"PaywallAdIAPPropose", OfferIntroductions::Doubling},
    {"SpecialPackIAPPropose", OfferIntroductions::StarterPack},
    {"SpecialPackIAPProposeNew", OfferIntroductions::StarterPack},
    {"StarterPack", OfferIntroductions::SupporterPack},
    {"SpecialOffer", OfferIntroductions::Gold},
    {"ItemOpenedWindow",
     [](AWindowBase& window) { window.Get<UICanvas::Window::UIItemOpenedWindow>()->SetData({}, true); }},
    {"FakeLoadingScreen", [](AWindowBase& window) { window.Get<FakeLoadingScreen>()->Initialize({}, 99, 0.4f, 0.3f); }},
    {"RookiePackPropose", BeginRookiePack},
};

// The part after the last slash: "UI/Windows/Early" gives "Early". Without a slash, npos + 1 is 0
// and the whole path is returned.
std::string TemplateNameOf(const IWindowHandler& handler) {
  return handler.ResourcesPath().substr(handler.ResourcesPath().find_last_of('/') + 1);
}

// Called while gtest registers the tests, before any SetUp has run, so it may use only what is
// there without a running game. Handlers without a template file are left out.
std::vector<std::string> WindowsWithTemplates() {
  std::vector<std::string> names;
  for (const IWindowHandler& handler : WindowHandler::GetAllHandlersReflection())
    if (exists(Content::Folder() / "Prefabs" / (handler.ResourcesPath() + ".json")))
      names.push_back(TemplateNameOf(handler));
  std::erase(names, "BonusLevels");                  // it needs the map
  std::erase(names, "SecretLevelCardCounterPanel");  // it slides by, and never opens
  return names;
}

// One test for each window name. It builds on the level scene, so that windows which belong to a
// level find a display and level data.
class EveryWindow : public LevelUiTest, public testing::WithParamInterface<std::string> {
 protected:
  // Screen size and language are global. They are put back here, not at the end of the test,
  // because the test returns early when it fails.
  void TearDown() override {
    Screen::Fill(1600, 900);
    LocalizationManager::SetLanguage(LocalizationManager::defaultLanguage);
    LevelUiTest::TearDown();
  }

  // In long frames, for each window is opened 42 times.
  static void Hurry(float seconds) {
    // Runs frames of a tenth of a second: Hurry(4) makes 40. A part of a tenth counts as a full
    // frame.
    for (int i = 0; i < seconds * 10; i++) WholeGameFrame(0.1f);
  }

  static Ref<AWindowBase> Open(const std::string& name) {
    const auto& all = WindowHandler::GetAllHandlersReflection();
    // The names come from the same handlers through the same function, so the search finds one.
    const IWindowHandler& handler = *std::ranges::find(all, name, TemplateNameOf);
    if (name == "DailyRewardCalendar") DailyRewardManager::Instance().OverrideSave(1, 0, 0, {});  // ahead of its time
    auto introduction = windowIntroductions.find(name);
    // The introduction is handed over with the request, so that the window is told its contents
    // while it is being made. Windows without an entry get none.
    WindowManager::CreateWindowImmediate(handler.AsBase(),
                                         introduction != windowIntroductions.end() ? introduction->second : nullptr);
    Hurry(4);
    Ref<AWindowBase> window = WindowManager::Utility::GetWindowIfOpened(handler.AsBase());
    // A window of another class than its handler promises fails here as well as one that did not
    // open.
    EXPECT_TRUE(window && window->GetType().Is(handler.WindowType())) << "no " << handler.WindowType().name;
    return window;
  }

  // Compares the laid out size of each visible text with its rectangle less the margins, with one
  // unit to spare for rounding.
  static void ExpectTextsInTheirBoxes(AWindowBase& window) {
    // A point or comma with four digits after it. It finds 50.000000 but lets 1,000 and 1,000,000
    // pass.
    static const std::regex rawNumber("[.,][0-9]{4}");  // as 50.000000
    for (const Ref<Text>& text : window.GetAllBelow<Text>()) {
      if (!text->IsActive() || text->text.empty()) continue;
      Vector2 size = text->Layout().Size(), box = text->margins.Inside(text->rect.Area()).Size();
      EXPECT_LE(size.x, box.x + 1) << text->Name() << " is too wide: " << text->text;
      EXPECT_LE(size.y, box.y + 1) << text->Name() << " is too high: " << text->text;
      // This phrase in a label stands for a key without a translation.
      EXPECT_EQ(text->text.find("No Text defined"), std::string::npos) << text->text;
      EXPECT_FALSE(std::regex_search(text->text, rawNumber)) << text->text;
    }
  }

  static void ExpectControlsOnTheScreen(AWindowBase& window) {
    // One pixel wider on each side: at 800 x 360 it reaches from -1 to 801 and from -1 to 361.
    Rect screen{-1, -1, static_cast<float>(Screen::width + 2), static_cast<float>(Screen::height + 2)};
    for (const Ref<Control>& control : window.GetAllBelow<Control>()) {
      // What lies in a scroll view may be off the screen, for the player can scroll to it.
      if (control->GetAbove<ScrollView>()) continue;
      for (Vector3 corner : RectTransform::Of(control->transform).Corners())
        EXPECT_TRUE(screen.Contains(window.Canvas()->WorldToPixel(corner))) << control->Name() << " is off the screen";
    }
  }
};

TEST_P(EveryWindow, OpensFitsAndCloses) {
  int errors = Log::errorCount;
  if (GetParam() == "PaywallIAPPropose" || GetParam() == "SpecialOffer") Hurry(6);  // their offers start up late
  // Three shapes of screen: 20:9, 4:3 and 16:9.
  for (auto [width, height] : {std::pair{800, 360}, {1024, 768}, {2560, 1440}}) {
    for (const std::string& language : LocalizationManager::Languages()) {
      SCOPED_TRACE(language + " at " + std::to_string(width) + " x " + std::to_string(height));
      // Size and language are set before the window is made, so that it is laid out with both from
      // the start.
      Screen::Fill(width, height);
      LocalizationManager::SetLanguage(language);
      Ref<AWindowBase> window = Open(GetParam());
      // Asserted, because the lines below reach through the window.
      ASSERT_TRUE(window && window->IsOpened());
      ExpectTextsInTheirBoxes(*window);
      ExpectControlsOnTheScreen(*window);
      window->Close();
      Hurry(1);
      // Once the closed window is destroyed the Ref is empty, and an empty handler is asked about
      // instead of reaching through it.
      EXPECT_FALSE(WindowManager::Utility::IsWindowOpened(window ? window->Handler() : IWindowHandler())) << "it stays";
      EXPECT_EQ(Log::errorCount, errors);
      // Leaves at the first size and language that fail, as the others would mostly repeat the
      // same messages.
      if (HasFailure()) return;
    }
  }
}

// The window's name becomes the name of its test. gtest demands that such names differ and consist
// of letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Windows, EveryWindow, testing::ValuesIn(WindowsWithTemplates()),
                         [](const auto& window) { return window.param; });
}  // namespace

/*
 * Tests single widgets away from their windows: growing panels, price buttons, dialogs, button
 * tweens, tips, fonts and support mail. Widgets::Make puts a template on a screen of its own, and
 * GrowingPanel builds a panel in code. Most tests depend on time: they act, wait to just before or
 * just after a limit, and compare.
 */
#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/ui/framework/text/FontKeeper.h"
#include "game/ui/framework/widgets/buttons/UIPriceButton.h"
#include "game/ui/framework/widgets/effects/UIEffectControl.h"
#include "game/ui/framework/widgets/effects/UIScaleEffect.h"
#include "game/ui/framework/widgets/handlers/MakerLinks.h"
#include "game/ui/framework/widgets/notices/UITips.h"
#include "game/ui/framework/widgets/tweens/TweenAdButtonPulsation.h"
#include "game/ui/framework/widgets/tweens/TweenButtonPressed.h"
#include "runtime/content/Content.h"
#include "tests/ExpectError.h"
#include "tests/ui/UiTest.h"

namespace {
class Widgets : public UiTest {
 protected:
  template <class T>
  static Ref<T> Make(const std::string& element) {
    return Copy(Content::LoadTemplate("UI/Elements/" + element), Copy(Content::LoadTemplate("UI/Screen"))->transform)
        ->template Get<T>();
  }
  // A panel that grows for half a second and shrinks for as long.
  static UIEffectControl& GrowingPanel() {
    SceneObject& panel = SceneObject::Create("Panel");
    auto& growth = panel.Add<UIScaleEffect>();
    growth.panelTransform = panel.transform;
    growth.effectDuration = 0.5f;
    auto& control = panel.Add<UIEffectControl>();
    // Collects the effects of the panel, so it comes after the scale effect has been added.
    control.FillEffectList();
    // Makes Stopped wait until the effect has run back, which sets it half a second apart from
    // Stopping.
    control.waitForEffect = true;
    return control;
  }
};

TEST_F(Widgets, APanelShowsWaitsAndGoesByItself) {
  UIEffectControl& control = GrowingPanel();
  control.autoStop = true;
  std::string heard;
  control.Stopping.Add(Ref(control), [&] { heard += "stopping "; });
  control.Stopped.Add(Ref(control), [&] { heard += "stopped"; });
  control.StartEffects();
  control.StopEffects();  // too early
  // Growing takes 0.5 s and the panel then stands for about 2 s. So nothing is heard at 2.4 s, it
  // is stopping by 2.7 s and has stopped by 3.2 s.
  Wait(2.4f);
  EXPECT_EQ(heard, "");
  EXPECT_FLOAT_EQ(control.transform.LocalScale().x, 1);
  Wait(0.3f);
  EXPECT_EQ(heard, "stopping ");
  Wait(0.5f);
  EXPECT_EQ(heard, "stopping stopped");
  EXPECT_FLOAT_EQ(control.transform.LocalScale().x, 0);
}

TEST_F(Widgets, APanelThatWasDisabledInMotionCanBeShownAgain) {
  UIEffectControl& control = GrowingPanel();
  control.StartEffects();
  Wait(0.2f);
  // Caught at 0.2 of 0.5 s. The panel must fall back to scale 0 and forget the broken motion, or
  // the next start would not reach full size.
  control.object.SetActive(false);
  EXPECT_FLOAT_EQ(control.transform.LocalScale().x, 0);
  control.object.SetActive(true);
  control.StartEffects();
  Wait(0.6f);
  EXPECT_FLOAT_EQ(control.transform.LocalScale().x, 1);
}

TEST_F(Widgets, APriceButtonLetsThroughOnlyWhoCanPay) {
  Ref<UIPriceButton> buy = Make<UIPriceButton>("PriceButton");
  int bought = 0, refused = 0;
  buy->onButtonClick.Add(buy, [&] { bought++; });
  // Adds up prices instead of counting calls: 150 means one refusal that named the right price.
  buy->NotEnoughtCurrency.Add(buy, [&](Model::CurrencyType, int price) { refused += price; });
  buy->Setup(Model::CurrencyType::Gold, 150);
  // Outlasts the short time after Setup in which the button ignores taps.
  Wait(0.7f);
  for (int gold : {149, 150}) {
    Logic::Global::DataManager::instance->SetPlayerMoney(gold);
    buy->button->Click();
  }
  EXPECT_EQ(bought, 1);
  EXPECT_EQ(refused, 150);
  // The button only checks the purse; taking the money is left to whoever listens to
  // onButtonClick.
  EXPECT_EQ(Logic::Global::DataManager::instance->GetPlayerMoney(), 150);
}

TEST_F(Widgets, APriceButtonIgnoresWhoTapsOnAtWhatWasThereBefore) {
  Logic::Global::DataManager::instance->SetPlayerMoney(1000);
  Ref<UIPriceButton> buy = Make<UIPriceButton>("PriceButton");
  int bought = 0;
  buy->onButtonClick.Add(buy, [&] { bought++; });
  buy->Setup(Model::CurrencyType::Gold, 150);
  // The taps fall at 0.1, 0.6, 1.1 and 1.6 s. The last is refused although 0.7 s of quiet would be
  // enough, because each tap starts the waiting anew.
  for (float pause : {0.1f, 0.5f, 0.5f, 0.5f}) {
    Wait(pause);
    buy->button->Click();
    EXPECT_EQ(bought, 0);
  }
  Wait(0.7f);
  // The second tap of the pair comes at once and must not buy again.
  for (int doubleTap = 0; doubleTap < 2; doubleTap++) buy->button->Click();
  EXPECT_EQ(bought, 1);
}

TEST_F(Widgets, ADialogIgnoresEarlyTapsAndTakesOneAnswer) {
  std::string answers;
  UIBase::ShowDialogWindow(
      "Title", "Question", [&] { answers += "yes"; }, [&] { answers += "no"; });
  Wait(0.4f);
  // Comes too early to count; if it were taken, the answers would begin with "yes".
  Click("Accept");
  Wait(1);
  // The first tap closes the dialog with "no", and the two that follow must not add an answer.
  for (const char* button : {"Discard", "Discard", "Accept"}) Click(button);
  Wait(1);
  EXPECT_EQ(answers, "no");
  EXPECT_EQ(Window(), "");
}

TEST_F(Widgets, APressHoldsTheOtherMotionsOfItsButton) {
  using namespace UI::Utils::TweenAnimations;
  Ref<TweenButtonPressed> press = Make<TweenButtonPressed>("VideoButton");
  Tween pulse = press->Get<TweenAdButtonPulsation>()->Tween();
  // The pulse rests 0.1 s after a press and runs again by 0.3 s. The second turn checks that the
  // first press has left nothing behind.
  for (int time = 0; time < 2; time++) {
    press->OnPointerDown();
    Wait(0.1f);
    EXPECT_FALSE(pulse.IsPlaying());
    Wait(0.2f);
    EXPECT_TRUE(pulse.IsPlaying());
  }
}

TEST_F(Widgets, ATipGoesByItselfEvenInAPause) {
  Ref<UITips> tip = Make<UITips>("Tip");
  PauseStack::Pause();
  // Shown, hidden and shown again within one frame: the last call counts, and the tip gets its
  // full time of about four seconds although the game is paused.
  tip->Show();
  tip->Hide(true);
  tip->Show();
  Wait(3.9f);
  EXPECT_FLOAT_EQ(tip->infoHolder->LocalScale().x, 1);
  Wait(0.7f);
  EXPECT_FALSE(tip->InfoPanelShowed());
}

TEST_F(Widgets, EveryLanguageCanBeDrawnAndAnUnknownScriptFallsBackToEnglish) {
  for (const std::string& language : LocalizationManager::Languages()) {
    LocalizationManager::SetLanguage(language);
    EventManager::languageChange();
    // A language whose characters cannot be drawn would have been replaced by English here.
    EXPECT_EQ(LocalizationManager::GetLanguage(), language);
  }
  // Starts from another language than English, so that the fallback can be seen.
  LocalizationManager::SetLanguage("German");
  ExpectError("Not all characters supported");
  // A private use character, which common fonts do not contain.
  FontKeeper::instance->Cover(U"\U0010FFF0");
  EXPECT_EQ(LocalizationManager::GetLanguage(), "English");
}

TEST(SupportMail, WritesNoSpaceAsAPlus) {
  // In a mailto link a plus stands for itself, so spaces must be %20. A plus and an ampersand in
  // the text are escaped too, since the ampersand would begin the next field.
  EXPECT_TRUE(MakerLinks::Get().MailToSupport("A b+c&d", " ").ends_with("?subject=A%20b%2Bc%26d&body=%20"));
}
}  // namespace

/*
 * Builds two tutorials about the shop's mode switch, which share the target's tag and the finger's
 * look. Both act only while the shop is in its weapon mode and otherwise just wait half a second.
 * The first explains the switch once, remembering that in Saved, and then points at it; the second
 * only points.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/shop/ShopModeSwitcher.h"
#include "game/tutorials/scenarios/TankModeShopFollowScenario.h"
#include "game/tutorials/scenarios/TutorialScenarioBase.h"
#include "runtime/storage/Saved.h"

namespace GameTutorial::Scenarios::TankModeTutorials {

// Explains the switch between the castle's and the tank's goods.
class TankModeShopScenario : public TutorialScenarioBase {
 public:
  FIELDS(TankModeShopScenario, TutorialScenarioBase)

  std::string TutorialName() const override { return "TankMode_Shop"; }
  Tree::TutorialTree GetTutorialTree() override;
};

namespace {
constexpr const char* switcher = "TankMode_Shop_Switcher";
const Tree::HighlightItemWithToggle::Parameters fingerOnSwitcher{
    .UseDarkPanel = false, .FingerScale = 0.5f, .LinkFingerToTarget = true};

// Handed to the trees uncalled, so that the mode is read when the step runs and not when the tree
// is built.
bool IsWeaponShop() { return ShopModeSwitcher::CurrentMode() == ShopMode::Weapon; }
}  // namespace

// The hint's key is saved only after the hint and its analytic event, so a run stopped during the
// hint explains the switch again next time. Later runs take the inner delay instead and go
// straight to the finger.
Tree::TutorialTree TankModeShopScenario::GetTutorialTree() {
  // One string is the key of the text, of the saved mark and of the analytic event, so changing it
  // would also show the hint again to players who have seen it.
  static constexpr const char* explained = "TankModeTutor_Shop1";
  Tree::HighlightItemWithDescription::Parameters hint{
      .HighlightParameters = {.DisableRaycaster = true},
      .HintShowParameters = {.LinkToCamera = true,
                             .Offset = {4, -3},
                             .Text = LocalizationManager::GetTextByKey(explained)},
      .LinkHintToTarget = true};
  // clang-format off
  return Begin().Selector(IsWeaponShop)
      .Sequence()
          .Routine(Tree::CommonBase::WaitForClosedDonationPanel)
          .Delay(0.5f)
          .Selector([] { return !Saved::Has(explained); })
              .Sequence()
                  .CurrencyPanelState(false, object.Id())
                  .HighlightHint(hint, {switcher})
                  .Analytic(explained)
                  .Action([] { Saved::SetInt(explained, 1); })
                  .CurrencyPanelState(true, object.Id())
              .End()
              .Delay(0.5f)
          .End()
          .HighlightToggle(fingerOnSwitcher, {switcher})
          .Analytic("TankModeTutor_Shop2")
      .End()
      .Delay(0.5f)
  .End().Get();
  // clang-format on
}

Tree::TutorialTree TankModeShopFollowScenario::GetTutorialTree() {
  // clang-format off
  return Begin().Selector(IsWeaponShop)
      .Sequence().HighlightToggle(fingerOnSwitcher, {switcher}).Analytic(TutorialName()).End()
      .Delay(0.5f)
  .End().Get();
  // clang-format on
}

}  // namespace GameTutorial::Scenarios::TankModeTutorials

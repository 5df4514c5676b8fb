/*
 * Fills the perks window when it is enabled: it wires the close buttons, takes the pictures from
 * one clothes set and builds the description from localized lines. The fade strength passed in by
 * a caller is ignored in favour of the window's own valueFade.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::Subscriptions {

// Describes the perks of the subscription.
class UISubscriptionInfoWindow : public AAutoOpenWindow {
 public:
  // Pairs a picture on the window with the part of the set it shows.
  struct ImageSettings {
    Ref<Image> Target;
    CharacterBodyRegion Region = CharacterBodyRegion::FullSet;
    RECORD(Target, Region)
  };

  std::vector<Ref<UIButton>> closeButtons;
  Ref<ClothesSetData> targetSet;
  std::vector<ImageSettings> settings;
  Ref<Text> descriptionText;
  FIELDS(UISubscriptionInfoWindow, AAutoOpenWindow, closeButtons, targetSet, settings, descriptionText)

  void EnableWindowFade(float, float showTime) override { AAutoOpenWindow::EnableWindowFade(valueFade, showTime); }
  void OnEnabled() override;

 private:
  static std::string Description();
};

void UISubscriptionInfoWindow::OnEnabled() {
  for (Ref<UIButton> button : closeButtons) button->onButtonClick.Add(Ref(this), [this] { HideWindow(true); });
  // Each picture gets the sprite of its own region, so another targetSet changes them all.
  for (const ImageSettings& part : settings) part.Target->sprite = targetSet->GetSpriteForIconPart(part.Region);
  descriptionText->text = Description();
}

std::string UISubscriptionInfoWindow::Description() {
  // Each line already ends in a break, so a spacer adds a small blank line between perks. The wide
  // one, with spaces around its break, stands only between the chest and the no-ads line.
  const char *spacer = "<size=10>\n</size>", *wideSpacer = "<size=10> \n </size>";
  auto line = [](const char* key) { return LocalizationManager::GetTextByKey(key) + "\n"; };
  return line("VIP_Content_description_Armor") + spacer + line("VIP_Content_description_Double") + spacer +
         line("VIP_Content_description_FortuneWheel") + spacer + line("VIP_Content_description_Chest") + wideSpacer +
         line("VIP_Content_description_No_ADS") + spacer + line("VIP_Content_description_Engineer");
}

}  // namespace UI::Subscriptions

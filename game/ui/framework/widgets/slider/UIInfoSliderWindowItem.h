#pragma once
#include "game/core/text/LocalizationManager.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window::Common {

// A page of the info slider.
class UIInfoSliderWindowItem : public Component {
 public:
  Ref<Image> itemImage;
  Ref<Text> itemText;
  FIELDS(UIInfoSliderWindowItem, Component, itemImage, itemText)

  void SetItemImage(Ref<Sprite> sprite) { itemImage->sprite = sprite; }
  void SetItemText(const std::string& localizationKey) {
    itemText->text = LocalizationManager::GetTextByKey(localizationKey);
  }
};

// The dot below the pages that stands for one of them.
class UIInfoSliderWindowDot : public Component {
 public:
  Ref<View::TogglableImage> relatedImage;
  FIELDS(UIInfoSliderWindowDot, Component, relatedImage)

  void Activate() { relatedImage->SetButtonState(true); }
  void Deactivate() { relatedImage->SetButtonState(false); }
};

}  // namespace UICanvas::Window::Common

/*
 * Describes the content of an info slider as an asset. UIInfoSliderWindow::SetData copies both
 * templates once for each item, so the list alone sets how many pages and dots there are.
 */
#pragma once
#include "game/core/text/TextKey.h"
#include "game/ui/framework/widgets/slider/UIInfoSliderWindowItem.h"
#include "runtime/graphics/Sprite.h"

namespace UICanvas::Window::Common {

struct UIInfoSliderDataItem {
  Ref<Sprite> itemSprite;
  TextKey localizationKey;
  RECORD(itemSprite, localizationKey)
};

// An explanation in pages, each a picture and a text.
class UIInfoSliderData : public Asset {
 public:
  TextKey titleLocalizationKey;
  Ref<UIInfoSliderWindowItem> itemTemplate;
  Ref<UIInfoSliderWindowDot> dotTemplate;
  // Their order is that of the pages, counted from 0.
  std::vector<UIInfoSliderDataItem> items;
  FIELDS(UIInfoSliderData, Asset, titleLocalizationKey, itemTemplate, dotTemplate, items)
};

}  // namespace UICanvas::Window::Common

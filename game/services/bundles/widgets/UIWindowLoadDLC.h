#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

// The letterings and the bar of a window for a download. It does nothing by itself.
class UIWindowLoadDLC : public UIBase {
 public:
  Ref<Text> infoName, infoPercent;
  Ref<Image> progressImg;
  FIELDS(UIWindowLoadDLC, UIBase, infoName, infoPercent, progressImg)
};

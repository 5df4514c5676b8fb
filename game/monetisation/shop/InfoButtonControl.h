#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/graphics/Image.h"

namespace View::Shop::Donation {

// Least form: knows the panel of an explanation.
class InfoButtonControl : public UIBase {
 public:
  Ref<Transform> panelTransform;
  FIELDS(InfoButtonControl, UIBase, panelTransform)
};

}  // namespace View::Shop::Donation

/*
 * Writes an explanation into a Text below its panel, even while that panel is inactive, and opens
 * or closes the panel; panelTransform must be set, as no method checks it.
 */
#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace View::Shop::Donation {

// Least form: knows the panel of an explanation.
class InfoButtonControl : public UIBase {
 public:
  Ref<Transform> panelTransform;
  FIELDS(InfoButtonControl, UIBase, panelTransform)

  void SetInfoText(const std::string& text) { panelTransform->GetBelow<Text>(Inactive::Include)->text = text; }
  void ShowPanel() { panelTransform->object.SetActive(true); }
  void ClosePanel() { panelTransform->object.SetActive(false); }
};

}  // namespace View::Shop::Donation

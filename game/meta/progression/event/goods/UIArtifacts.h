#pragma once
#include "game/ui/framework/widgets/UIBase.h"

class Hashtable;
class Text;

namespace Logic::Global::GameEvents {
// The count of artifacts on the event's map and after a lost level. A tap leads to their offers.
class UIArtifacts : public UIBase {
 public:
  Ref<Text> txtArtifactsAmount;
  FIELDS(UIArtifacts, UIBase, txtArtifactsAmount)

  void UpdateArtifactsAmountText();
  void OnArtifactsPurchased(const Hashtable& args);
  void OnClickOnPanel();
  OPERATIONS(UIBase, OnClickOnPanel)

  void OnEnabled() override;
  void OnStart() override { UpdateArtifactsAmountText(); }
  void OnDisabled() override;
};
}  // namespace Logic::Global::GameEvents

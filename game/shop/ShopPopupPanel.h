#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Text;

// A panel of the shop that slides in and out.
class ShopPopupPanel : public Component {
 public:
  Vector2 showedPosition, hidedPosition;
  float effectTime = 0.5f;
  Ref<Text> getText;  // of an offer; may be none
  bool startEnabled = false;
  FIELDS(ShopPopupPanel, Component, showedPosition, hidedPosition, effectTime, getText, startEnabled)

  bool panelShowed = false;

  // The offset moves its whole way up or down.
  void ShowPanel(std::optional<float> offset = {}, std::optional<float> height = {});
  void HidePanel();
  Vector2 GetShowedPosition() const { return showedPosition; }
  void ShowOffer(int gold);

  void OnCreated() override;

 private:
  void Slide(bool in);

  Tween slide;
};

#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

class Button;

// A button with its click sound, for code to listen to.
class UIButton : public Component {
 public:
  Ref<Button> button;
  bool muteClickSound = false;
  FIELDS(UIButton, Component, button, muteClickSound)

  Event<> onButtonClick;

  bool Interactable() const;
  void SetInteractable(bool interactable);
  void ClearListeners() { onButtonClick.Clear(); }
  virtual void OnButtonClicked();

  void OnCreated() override;

 protected:
  void PlayClick() const;
};

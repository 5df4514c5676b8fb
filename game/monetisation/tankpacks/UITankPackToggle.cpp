#include "game/monetisation/tankpacks/UITankPackToggle.h"

#include "runtime/canvas/controls/Toggle.h"
#include "runtime/canvas/graphics/Image.h"

namespace Logic::IAP::TankPacks::UI {

::Toggle& UITankPackToggle::Toggle() {
  if (!toggle) toggle = Get<::Toggle>();
  return *toggle;
}

void UITankPackToggle::Initialize(Ref<Transform> holderWhenOn, Ref<Sprite> picture) {
  icon->sprite = picture;
  bgHolder = holderWhenOn;
  if (!initialHolder) initialHolder = transform.Parent();
  OnValueChanged(Toggle().IsOn());
}

void UITankPackToggle::OnValueChanged(bool isOn) {
  enabledLook->SetActive(isOn);
  disabledLook->SetActive(!isOn);
  if (!bgHolder) return;
  // The holders lie one upon the other; a place in the world is of no use while the window is shrunk to nothing.
  transform.SetParent(isOn ? bgHolder : initialHolder, false);
  transform.SetLocalScale({1, 1, 1});
}

}  // namespace Logic::IAP::TankPacks::UI

#pragma once
#include "runtime/object/Component.h"

class Image;
class Sprite;
class Toggle;

namespace Logic::IAP::TankPacks::UI {

// The tab of one pack. While it is on it stands in front of the panel.
class UITankPackToggle : public Component {
 public:
  Ref<Image> icon;
  Ref<SceneObject> disabledLook, enabledLook;
  FIELDS(UITankPackToggle, Component, icon, disabledLook, enabledLook)

  ::Toggle& Toggle();
  void Initialize(Ref<Transform> holderWhenOn, Ref<Sprite> picture);
  void OnValueChanged(bool isOn);

 private:
  Ref<Transform> bgHolder, initialHolder;
  Ref<::Toggle> toggle;
};

}  // namespace Logic::IAP::TankPacks::UI

#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

class Image;
class Sprite;
class SpriteRenderer;

namespace View {

// One of two pictures, in the interface or in the world.
class TogglableImage : public Component {
 public:
  Ref<Image> cachedImage;  // none: that of its own object, as for the renderer
  Ref<SpriteRenderer> cachedRenderer;
  Ref<Sprite> activeState, disabledState;
  bool isActive = true;
  FIELDS(TogglableImage, Component, cachedImage, cachedRenderer, activeState, disabledState, isActive)

  Event<bool> ValueChanged;

  void SetButtonState(bool state);
  void ActivateImage() { Show(activeState); }
  void DeactivateImage() { Show(disabledState); }
  OPERATIONS(Component, SetButtonState, ActivateImage, DeactivateImage)

  void OnCreated() override;

 private:
  void FindOwnPicture();
  void Show(Ref<Sprite> picture);
};

}  // namespace View

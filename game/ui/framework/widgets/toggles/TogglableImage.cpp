#include "game/ui/framework/widgets/toggles/TogglableImage.h"

#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace View {

void TogglableImage::OnCreated() {
  FindOwnPicture();
  if (!cachedImage && !cachedRenderer) throw std::runtime_error("No reference for script");
}

void TogglableImage::SetButtonState(bool state) {
  isActive = state;
  state ? ActivateImage() : DeactivateImage();
  ValueChanged(isActive);
}

void TogglableImage::FindOwnPicture() {
  if (!cachedImage) cachedImage = Get<Image>();
  if (!cachedRenderer) cachedRenderer = Get<SpriteRenderer>();
}

// A parent may switch it while it is created itself, which comes before its children's turn.
void TogglableImage::Show(Ref<Sprite> picture) {
  FindOwnPicture();
  if (cachedImage)
    cachedImage->sprite = picture;
  else if (cachedRenderer)
    cachedRenderer->sprite = picture;
}

}  // namespace View

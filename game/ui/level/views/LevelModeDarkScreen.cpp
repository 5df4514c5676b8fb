/*
 * Covers a level with a still of its scenery and fades it out. Creation registers the screen as
 * Current and switches its object off; Activate switches it on and takes the picture, and FadeOut
 * clears it again.
 */
#include "game/ui/level/views/LevelModeDarkScreen.h"

#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/RawImage.h"
#include "runtime/object/Layers.h"

void LevelModeDarkScreen::OnCreated() {
  Current = this;
  Initialize();
  object.SetActive(false);
}

void LevelModeDarkScreen::OnDestroyed() {
  // Another screen may have taken Current by now, and must keep it.
  if (Current.Get() == this) Current = nullptr;
  Dispose();
}

void LevelModeDarkScreen::Initialize() {
  GameStartDarkScreen::Initialize();
  if (gameBackground) gameBackground->SetEnabled(false);
}

void LevelModeDarkScreen::Activate() {
  object.SetActive(true);
  if (gameBackground) ShowStill(*gameBackground, LayerMask{Layers::Mask({"Default", "Ground"})});
}

void LevelModeDarkScreen::FadeOut() {
  GameStartDarkScreen::FadeOut();
  if (!gameBackground) return;
  // At the default times the picture is gone after 0.5 + 0.25 = 0.75 seconds, before the base fade
  // switches the whole object off at 1.
  FadeTo(gameBackground, 0, duration / 2).Delay(fadeOutDelay).Ease(ease).OnEnd([picture = gameBackground] {
    picture->SetEnabled(false);
    picture->texture.reset();
  });
}

/*
 * Puts the skin's drawing back on an image whenever its toggle enters the look that the skin
 * replaces. Toggle changes and skin changes both end in the same check, which compares the
 * toggle's state with the configured one and then has the Skinable apply its stored skin again.
 */
#pragma once
#include "game/shop/dressing/Skinable.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "runtime/object/SceneObject.h"

// Lets the skin replace one of the two looks of an image that toggles.
class SkinableTogglableImageAdapter : public Component {
 public:
  // True gives the skin the active look, false the inactive one.
  bool replaceActive = true;
  FIELDS(SkinableTogglableImageAdapter, Component, replaceActive)

  void OnCreated() override {
    toggleable = Get<View::TogglableImage>();
    // Unlike the toggle, the Skinable is used without a null check, so the object must have one.
    skinable = Get<Skinable>();
    if (toggleable) toggleable->ValueChanged.Add(this, &Self::OnToggled);
    skinable->SkinChanged().Add(this, &Self::OnSkinChanged);
  }

 private:
  void OnToggled(bool state) {
    if (state == replaceActive) skinable->ForcedUpdateSkin();
  }
  // Without a toggle the state counts as false, so the skin is applied again only if replaceActive
  // is false.
  void OnSkinChanged() { OnToggled(toggleable && toggleable->isActive); }

  Ref<View::TogglableImage> toggleable;
  Ref<Skinable> skinable;
};

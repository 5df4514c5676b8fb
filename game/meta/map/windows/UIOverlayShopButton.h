/*
 * Groups each button with its content and its CanvasGroup, so that an owner can show, hide or
 * block it as one. Init must run once before presses reach Clicked.
 */
#pragma once
#include "game/meta/map/windows/AOverlayWindow.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/controls/Button.h"

// A shop button and a share button over another window. Rewards that are no money fly to the first.
class UIOverlayShopButton : public AOverlayWindow {
 public:
  struct ButtonFacade {
    // The leading colons are needed, as the method Button hides the class of that name in here.
    Ref<::Button> button;
    Ref<SceneObject> contentParent;
    Ref<CanvasGroup> interactor;
    RECORD(button, contentParent, interactor)
    std::function<void()> Clicked;

    Ref<::Button> Button() const { return button; }
    Ref<SceneObject> ContentParent() const { return contentParent; }
    bool IsShown() const { return contentParent->IsActive(); }
    // Apart from SetIsInteractable: a button can be visible and yet take no presses.
    void SetIsShown(bool shown) { contentParent->SetActive(shown); }
    bool IsInteractable() const { return interactor->interactive; }
    void SetIsInteractable(bool interactable) { interactor->interactive = interactable; }
    // Its handler keeps this facade's address, so the facade must stay where it is afterwards.
    void Init();
  };
  struct ShopButtonFacade : ButtonFacade {
    Ref<Transform> flyEffectPositionProvider;
    // Names the inherited fields again beside the new one.
    RECORD(button, contentParent, interactor, flyEffectPositionProvider)

    Ref<Transform> FlyEffectPositionProvider() const { return flyEffectPositionProvider; }
  };

  ShopButtonFacade shopButton;
  ButtonFacade shareButton;
  FIELDS(UIOverlayShopButton, AOverlayWindow, shopButton, shareButton)

  ShopButtonFacade& ShopButton() { return shopButton; }
  ButtonFacade& ShareButton() { return shareButton; }

  void OnCreated() override;
};

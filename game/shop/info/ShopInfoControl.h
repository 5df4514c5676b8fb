/*
 * Declares the state and scene references of a panel that flies between two points and shows one
 * good. The manager must be handed over before content is set, because filling the panel asks it
 * for the current kind. Opening and closing report through one event, and content can be replaced
 * while the panel stays open.
 */
#pragma once
#include <memory>
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/time/Tween.h"

class CanvasGroup;
class InfoPanelFullSetItem;
class ProgressBarControl;
class RectTransform;
class SetLocalizationText;
class ShopData;
class ShopManager;
namespace View {
class ToggleableObjects;
}

// The panel that flies in over the shop and tells of the selected good. Without bars it says that the gold is short.
class ShopInfoControl : public Component {
 public:
  Ref<CanvasGroup> darkBg, panelGroup;
  Ref<RectTransform> panelRect;
  Ref<CanvasGroup> groupAlpha;
  Ref<View::ToggleableObjects> panelToggle;  // off: the layout of a full set
  Ref<SetLocalizationText> descriptionText, fullSetDescriptionText;
  std::vector<Ref<InfoPanelFullSetItem>> fullSetItems;
  // Each may be null, and is then skipped.
  Ref<ProgressBarControl> attackBar, defenceBar, durationBar;
  // The way in runs from startPoint to showedPoint, the way out ends at startPoint.
  Ref<Transform> showedPoint, startPoint;
  // Seconds for one flight; a content fade takes half, 0.15 by default.
  float effectTime = 0.3f;
  FIELDS(ShopInfoControl, Component, darkBg, panelGroup, panelRect, groupAlpha, panelToggle, descriptionText,
         fullSetDescriptionText, fullSetItems, attackBar, defenceBar, durationBar, showedPoint, startPoint, effectTime)

  bool IsShowed = false;
  // Carries IsShowed: true as the way in begins, false once the way out is over.
  Event<bool> onStateChanged;

  void Initialize(Ref<ShopManager> manager) { shopManager = manager; }
  void SetPanelData(std::shared_ptr<ShopData> loadedData);
  void SetBarStates(const ShopData& loadedData);
  void ShowPanel();
  // The point is ignored; the flight starts from the startPoint field.
  void ShowPanel(Vector3 /*startPoint*/) { ShowPanel(); }
  void HidePanel();
  void OnInfoPanelClose();
  OPERATIONS(Component, HidePanel, OnInfoPanelClose)
  bool IsActive() const { return IsShowed || effectActive; }
  void OnStateChanged() { onStateChanged(IsShowed); }
  // Only the content fades; the panel stays, and SetPanelData brings the content back.
  void OnDragStarted() { FadeContent(0); }

  void OnStart() override;
  void OnFrame() override;
  void OnDestroyed() override;

 private:
  Tween Fly(Vector3 place, float presence, Ease ease);
  void SetOpacity(float opacity);
  Tween FadeContent(float opacity);
  void ShowContent(const ShopData& loadedData);
  void ShowFullSet(const ShopData& set);

  Ref<ShopManager> shopManager;
  // True during a flight either way. IsActive includes it, so a closing panel still counts as
  // active.
  bool effectActive = false;
  Tween positionTween, scaleTween, fadeTween, changeTextTween;
};

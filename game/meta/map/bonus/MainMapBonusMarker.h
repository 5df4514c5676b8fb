/*
 * Holds what the bonus button on the map needs for its display: icons, tints and effect amounts,
 * and the star counts of the bonus levels. SetStarsList runs at creation, and the bonus levels
 * window reads the counts through AmountStarsForLevel to set the state of its items.
 */
#pragma once
#include "runtime/math/Color.h"
#include "runtime/object/Component.h"

class Button;
class Canvas;
class Graphic;
class Material;
class Text;
class UITips;
namespace Logic::UI {
class UIMainMap;
}

// The map's button for the bonus levels. It counts the stars to the next one, and is marked while an open one waits.
class MainMapBonusMarker : public Component {
 public:
  static constexpr const char* MatPropName_GrayscaleEffectAmount = "_EffectAmount";
  static constexpr const char* MatPropName_GrayscaleTint = "_Color";

  Ref<SceneObject> markerItem, mark;
  Ref<Text> valueStarsText;
  Ref<Canvas> cachedCanvas;  // may be missing
  Ref<Material> grayscaleMaterial;
  Color grayscaleTint, normalTint;
  float grayscaleEffectAmount = 1, normalEffectAmount = 0;
  std::vector<Ref<Graphic>> grayscaleIcons;
  Ref<UITips> tooltip;
  Ref<Button> button;
  Ref<Logic::UI::UIMainMap> map;
  FIELDS(MainMapBonusMarker, Component, markerItem, mark, valueStarsText, cachedCanvas, grayscaleMaterial,
         grayscaleTint, normalTint, grayscaleEffectAmount, normalEffectAmount, grayscaleIcons, tooltip, button, map)

  const std::vector<int>& AmountStarsForLevel() const { return amountStarsForLevel; }
  void SetStarsList();
  void CheckStateMarker();
  void SetMark();
  void SetText();
  void SetButtonEnabling(bool isEnabled);
  void SetButtonIntractable(bool isEnabled);

  void OnCreated() override { SetStarsList(); }
  void OnStart() override;

 private:
  void OnClicked();
  Routine CheckInNextFrame();

  // The bonus levels window reads entry i for its item i with at(), so the list needs at least as
  // many entries as that window has items, or the read throws.
  std::vector<int> amountStarsForLevel;
  std::shared_ptr<Material> iconMaterialCopy;
  bool isButtooInteractable = false;
};

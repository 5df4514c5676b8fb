#pragma once
#include "runtime/object/Component.h"

class Image;
class Sprite;
class Text;

// A plain cell: an icon with its count or its padlock, and a glow while it is selected.
class ShopPanelScrollCell : public Component {
 public:
  static constexpr int noCount = -1, endless = -2;

  int cellIndex = 0;
  Ref<Image> mainIcon, lockImage, bloomImage;
  Ref<Text> count;
  Color selectedColor{1, 1, 1, 1}, unselectedColor{1, 1, 1, 0};
  FIELDS(ShopPanelScrollCell, Component, cellIndex, mainIcon, lockImage, bloomImage, count, selectedColor,
         unselectedColor)

  Vector2 CellSize;

  void SetupCellData(Ref<Sprite> icon, int itemCount, int opensAtLevel);  // the level's index; -1: always open
  void SetCellItemCount(int itemCount);
  void SelectCell() { Select(true); }
  void UnselectCell() { Select(false); }
  void DeactivateCell();

 private:
  void Select(bool selected);
  void ShowCount(bool shown);
  Routine SwitchColor(Color target);

  bool isSelected = false, isLocked = false;
  RoutineHandle colorSwitch;
};

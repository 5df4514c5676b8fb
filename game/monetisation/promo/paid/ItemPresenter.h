#pragma once
#include "runtime/object/Component.h"

class Text;

namespace UI::Iap::Promotions {
FLAGS(ElementsVisibilities, TopLeft = 1, TopCenter = 2, TopRight = 4, BottomCenter = 8, Decorated = 16, All = 31)

// One product of a promotion, with its count and the badges that its slot allows.
class ItemPresenter : public Component {
 public:
  std::string countFormat;
  bool useMonoSpace = false;  // each digit has a lettering of its own
  std::vector<Ref<Text>> textPerMonoSpaceChar;
  std::string discountFormat = "0%";
  std::vector<Ref<Text>> count, discount;
  Ref<SceneObject> topLeft, topCenter, topRight, bottomCenter;
  std::vector<Ref<SceneObject>> decorations;
  FIELDS(ItemPresenter, Component, countFormat, useMonoSpace, textPerMonoSpaceChar, discountFormat, count, discount,
         topLeft, topCenter, topRight, bottomCenter, decorations)

  void Present(int amount, float share, ElementsVisibilities visibility);

 private:
  void ShowCount(const std::string& text);
};
}  // namespace UI::Iap::Promotions

#pragma once
#include "runtime/canvas/layout/LayoutElement.h"

// Something that sets sizes and places by itself: layout groups and size fitters. It writes them when what it would
// write has changed, and anew after being switched off and on, so that tweens may move what it laid out.
class Layout : public Component {
 public:
  FIELDS(Layout, Component)

  // All widths first, then all heights, for the height of a text depends on its width.
  static void UpdateAll();
  // This element with all below it, whether something changed or not.
  static void Rebuild(RectTransform& top);

  // What the components of an element ask for together, each at least 0.
  static LengthWish WishOf(const RectTransform& element, Axis axis);

  RectTransform& rect;
  Layout();
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  struct Placing {
    Ref<RectTransform> element;
    std::optional<float> start;  // from the left or upper edge; none leaves the place alone
    float length;
    bool operator==(const Placing&) const = default;
  };
  virtual std::vector<Placing> Arrange(Axis axis) = 0;
  // Those that do come first, the lowest in the tree before all others: whatever holds them then knows their sizes.
  virtual bool SizesItself() const { return false; }

 private:
  void Update(Axis axis);
  int Turn() const;
  static void Update(std::vector<Layout*> layouts);
  static std::vector<Layout*>& Active();
  std::vector<Placing> written[2];
};

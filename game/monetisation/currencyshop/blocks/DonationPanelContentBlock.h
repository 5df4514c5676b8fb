#pragma once
#include "runtime/object/SceneObject.h"

class DonationPanelContentItem;

// Cells of the currency shop that belong together. It is there as long as one of them has something to offer.
class DonationPanelContentBlock : public Component {
 public:
  using Items = std::vector<Ref<DonationPanelContentItem>>;

  std::string blockId;
  Items items;
  std::vector<Ref<DonationPanelContentBlock>> subBlocks;
  FIELDS(DonationPanelContentBlock, Component, blockId, items, subBlocks)

  virtual bool CanShow();
  virtual void Show();
  virtual void Hide();

 protected:
  static int CountShowable(const Items& cells);
  static void ShowAll(const Items& cells);
};

#pragma once
#include "runtime/object/Component.h"

// Least form: it is never open yet.
class DonationPanel : public Component {
  FIELDS(DonationPanel, Component)

 public:
  static inline Ref<DonationPanel> instance;

  void RewardVideoCallback(bool) {}
};

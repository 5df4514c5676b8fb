#pragma once
#include "runtime/object/Fields.h"

// What a saved game keeps of the subscription.
struct SubscriptionSaveContainer {
  std::string RewardDate;  // of the next chest, in the stored form
  bool PromoWatched = false;
  RECORD(RewardDate, PromoWatched)

  void CollectData();
  void OverrideData() const;
};

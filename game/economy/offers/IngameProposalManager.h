#pragma once
#include "runtime/object/SceneObject.h"

// Least form: no level proposes the removal of adverts.
class IngameProposalManager : public Component {
  FIELDS(IngameProposalManager, Component)

 public:
  static bool CanProposeOnLevel(int /*level*/, const std::string& /*shownKey*/, bool& isDiscounted) {
    isDiscounted = false;
    return false;
  }
  static void SetShown(const std::string& /*shownKey*/) {}
  static bool NoadsOfferReadyToShow() { return false; }
};

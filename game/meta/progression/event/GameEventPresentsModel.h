#pragma once
#include "runtime/content/Asset.h"

namespace Logic::Global::GameEvents {
class PresentRewardModel;

ENUM(PresentStatus, Closed, Available, Opened)

// Which presents of the event's map the player has opened.
// Least form: there are no presents yet, so none is to be closed again.
class GameEventPresentsModel : public Asset {
  FIELDS(GameEventPresentsModel, Asset)

 public:
  static std::string PresentsStatusSaveString();
  PresentStatus GetPresentStatus(int /*presentOrderNum*/) const { return PresentStatus::Opened; }
  void ResetPresentsData() {}
  void SetPresentIsOpened(int /*presentId*/, bool /*isOpened*/) {}
  void GivePresentReward(const std::vector<Ref<PresentRewardModel>>& /*rewards*/) {}
};
}  // namespace Logic::Global::GameEvents

#pragma once
#include "runtime/content/Asset.h"
#include "runtime/object/Fields.h"

namespace Logic::Global::GameEvents {
// The event's own currency: each artifact continues one lost level.
class GameEventArtifactsModel : public Asset {
 public:
  std::string amountArtifactsSaveString = "GameEventsArtifactsAmount";
  FIELDS(GameEventArtifactsModel, Asset, amountArtifactsSaveString)

  void Initialize() {}
  int GetAmountArtifacts() const;
  void AddArtifacts(int amount);
  void UseArtifacts(int amount);
  void SetArtifacts(int amount);  // as it is, and nobody hears of it
  void BuyArtifacts() { AddArtifacts(3); }

 private:
  void ChangeBy(int64_t amount);
};
}  // namespace Logic::Global::GameEvents

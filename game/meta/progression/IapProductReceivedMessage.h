#pragma once
#include "runtime/object/Component.h"

// Congratulates the player on what he has just bought. Jewels have a window of their own.
class IapProductReceivedMessage : public Component {
  FIELDS(IapProductReceivedMessage, Component)

 public:
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Handler(std::string iapId, bool isAutoReturn);
};

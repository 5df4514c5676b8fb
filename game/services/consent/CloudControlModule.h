#pragma once
#include "game/core/util/CoreModule.h"

// The player's setting for the clouds in the sky: 0 hides them.
class CloudControlModule : public CoreModule {
  FIELDS(CloudControlModule, CoreModule)

 public:
  static constexpr const char* CloudStateSaveString = "CloudState";
  static inline Ref<CloudControlModule> instance;

  static int CloudState() { return instance ? instance->cloudState : 1; }
  static void ChangeCloudState();

  void OnCreated() override;
  void OnStart() override;

 private:
  void Store(int state);

  int cloudState = 0;
};

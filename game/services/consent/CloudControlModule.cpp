/*
 * Keeps one switch in memory and in the saved values, with Store writing both, on an instance that
 * outlives its scene.
 */
#include "game/services/consent/CloudControlModule.h"

#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"

void CloudControlModule::OnCreated() {
  // The first instance stays; a later one removes itself.
  if (instance) return Destroy(Ref<Component>(this));
  instance = this;
  Scenes::Keep(object);
}

void CloudControlModule::OnStart() { Store(Saved::GetInt(CloudStateSaveString, 0)); }

void CloudControlModule::ChangeCloudState() {
  // A state other than 1 turns into 1.
  if (instance) instance->Store(instance->cloudState == 1 ? 0 : 1);
}

void CloudControlModule::Store(int state) {
  cloudState = state;
  Saved::SetInt(CloudStateSaveString, state);
}

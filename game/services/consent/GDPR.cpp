#include "game/services/consent/GDPR.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/services/consent/TovPlugin.h"
#include "runtime/object/Scene.h"

void GDPR::OnStart() {
  TovPlug::TovPlugin::InitConsentFlowOnFirstLaunch([] { Scenes::Load(ToText(SceneIndex::InitPreScene)); });
}

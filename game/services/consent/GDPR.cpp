#include "game/core/scenes/SceneIndex.h"
#include "game/services/consent/TovPlugin.h"
#include "runtime/object/Component.h"
#include "runtime/object/Scene.h"

// The game's first scene: what the player has to agree to comes before everything else.
class GDPR : public Component {
  FIELDS(GDPR, Component)
  void OnStart() override;
};

void GDPR::OnStart() {
  TovPlug::TovPlugin::InitConsentFlowOnFirstLaunch([] { Scenes::Load(ToText(SceneIndex::InitPreScene)); });
}

/*
 * On start it goes straight on to the InitPreScene scene.
 */
#include "game/services/GDPR.h"

#include "game/core/scenes/SceneIndex.h"
#include "runtime/object/Scene.h"

void GDPR::OnStart() { Scenes::Load(ToText(SceneIndex::InitPreScene)); }

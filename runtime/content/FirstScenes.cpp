/*
 * Loads the first scene that the FirstScenes record names, and compares the active one with its
 * last.
 */
#include "runtime/content/FirstScenes.h"

#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"

void FirstScenes::Enter() { Scenes::LoadNow(Content::Load<FirstScenes>("FirstScenes")->first); }
bool FirstScenes::AreOver() { return Scenes::Active().Name() == Content::Load<FirstScenes>("FirstScenes")->last; }

#pragma once
#include "runtime/content/FilePath.h"

class SceneObject;

// For tools that make content: writes a tree of objects as a template, with the fields that differ from their defaults.
// With a template to extend, what the tree lacks comes from there.
// Throws when a reference can't be written: one to a live object outside the tree, or to one of two namesakes.
void WriteTemplateFile(SceneObject& top, const std::filesystem::path& file, const std::string& extends = "");

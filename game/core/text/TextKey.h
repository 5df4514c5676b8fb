#pragma once
#include "runtime/object/Vocabulary.h"

// The key of a text in the language files.
Vocabulary& TextKeys();
using TextKey = NameIn<TextKeys>;

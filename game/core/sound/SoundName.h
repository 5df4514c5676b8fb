#pragma once
#include "runtime/object/Vocabulary.h"

// A sound is named by the folder that holds its variants.
Vocabulary& SoundNames();
using SoundName = NameIn<SoundNames>;

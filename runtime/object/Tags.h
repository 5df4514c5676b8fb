#pragma once
#include "runtime/object/Vocabulary.h"

// The tags that objects may carry. content/Tags.json names them.
Vocabulary& TagNames();
using TagName = NameIn<TagNames>;

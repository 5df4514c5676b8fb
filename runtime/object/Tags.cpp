/*
 * Holds the one tag Vocabulary, built on first use with a Tags.json reader.
 */
#include "runtime/object/Tags.h"

#include "runtime/content/Reader.h"

Vocabulary& TagNames() {
  static Vocabulary tags(
      "tag", [] { return ContentReader::Parse(Content::Folder() / "Tags.json").get<std::vector<std::string>>(); });
  return tags;
}

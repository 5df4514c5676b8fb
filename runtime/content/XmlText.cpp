/*
 * Makes .xml files known as content and keeps each as plain text, which Parse turns into a
 * document of the caller's on demand.
 */
#include "runtime/content/XmlText.h"

#include <pugixml.hpp>

#include <filesystem>
#include <sstream>

#include "runtime/content/Content.h"
#include "runtime/storage/SaveFile.h"

namespace {
Asset* ReadXml(const std::filesystem::path& file, const std::string&) {
  auto* xml = new XmlText();
  xml->text = *SaveFile::Read(file);
  return xml;
}
// The constant exists for its initialiser, which registers the kind as the program starts.
const bool xmlKnown = Content::AddKind({&XmlText::StaticType(), "", {".xml"}, &ReadXml});
}  // namespace

void XmlText::Parse(pugi::xml_document& document) const {
  // Blanks between two words in tags are part of a text.
  pugi::xml_parse_result result =
      document.load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_ws_pcdata);
  if (!result)
    throw ContentError(Path() + ".xml: " + result.description() + " at byte " + std::to_string(result.offset));
}

std::string XmlText::InnerMarkup(const pugi::xml_node& element) {
  std::ostringstream markup;
  // Prints the children, not the element itself; format_raw adds no indents or line breaks.
  for (const pugi::xml_node& inner : element) inner.print(markup, "", pugi::format_raw);
  return markup.str();
}

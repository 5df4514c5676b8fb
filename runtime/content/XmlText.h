#pragma once
#include "runtime/content/Asset.h"

namespace pugi {
class xml_document;
class xml_node;
}  // namespace pugi

// An XML file of content. Only who reads it includes pugixml.
class XmlText : public Asset {
 public:
  FIELDS(XmlText, Asset)

  std::string text;

  // Throws when it is no XML.
  void Parse(pugi::xml_document& document) const;
  // What stands between an element's tags, as written: inner elements as tags, & and < as entities.
  static std::string InnerMarkup(const pugi::xml_node& element);
};

#include "PatternNames.h"

#include "components/texts/LanguageController.h"

ConvertedNames patternNames(const LanguageController &language, const QString &document)
{
    return {document, language.translate("animationRecorderFrameName", {{"index", 1}}),
            language.translate("editorLayerDefault")};
}

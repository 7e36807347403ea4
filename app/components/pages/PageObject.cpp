#include "PageObject.h"

#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

void PageObject::tell(const QString &textKey, const QVariantMap &parameters, const QVariantMap &options) const
{
    shared<Layers>().showToast(shared<LanguageController>().translate(textKey, parameters), options);
}

#include "CollectionForm.h"

#include "api/collections/Collections.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

bool CollectionForm::isChanged() const
{
    return title() != m_collection.title.trimmed() || description() != m_collection.description.value_or("").trimmed();
}

void CollectionForm::check()
{
    const qsizetype length = title().size();
    m_titleFault = length == 0      ? "collectionFieldNameRequired"
        : length < 2 || length > 16 ? "collectionFieldNameLength"
                                    : "";
    m_descriptionFault = description().size() > 45 ? "collectionFieldDescMaxLength" : "";
    emit checked();
}

void CollectionForm::save()
{
    check();
    if (!m_titleFault.isEmpty() || !m_descriptionFault.isEmpty())
        return;
    saving->run([this] { return shared<Collections>().update(m_collection.id, title(), description()); },
                [this] { finish("collectionUpdateSuccess"); });
}

void CollectionForm::remove()
{
    const auto &language = shared<LanguageController>();
    removing->runIf(
        confirm(shared<Layers>(), "collectionDeleteTitle", language.translate("collectionDeleteConfirm"),
                "commonDelete", Confirmation::Destructive),
        [this] { return shared<Collections>().remove(m_collection.id); }, [this] { finish("collectionDeleted"); });
}

void CollectionForm::finish(const QString &textKey)
{
    forget();
    tell(textKey);
    emit finished();
}

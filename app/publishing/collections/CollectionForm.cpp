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
    removing->run([this] { return askAndRemove(); },
                  [this](bool isGone) {
                      if (isGone)
                          finish("collectionDeleted");
                  });
}

QCoro::Task<bool> CollectionForm::askAndRemove()
{
    auto &collections = shared<Collections>();
    const qint64 id = m_collection.id;
    const auto &language = shared<LanguageController>();
    if (!co_await confirm(shared<Layers>(), language, "collectionDeleteTitle",
                          language.translate("collectionDeleteConfirm"), "commonDelete", Confirmation::Destructive))
        co_return false;
    co_await collections.remove(id);
    co_return true;
}

void CollectionForm::finish(const QString &textKey)
{
    forget();
    tell(textKey);
    emit finished();
}

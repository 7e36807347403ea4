/*
 * Lets the owner change the title and description of a collection, or delete it after a question.
 * Both requests take the id from m_collection, so setCollection has to come first.
 */
#include "CollectionForm.h"

#include "api/collections/Collections.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

static QString titleFault(const QString &typed)
{
    const qsizetype length = typed.trimmed().size();
    // Blanks around the title do not count. An empty title has its own message; 1 or 17 characters
    // break the length rule, 2 to 16 pass.
    return length == 0 ? "collectionFieldNameRequired" : length < 2 || length > 16 ? "collectionFieldNameLength" : "";
}

static QString descriptionFault(const QString &typed)
{
    // The description may be empty; 45 characters pass, 46 do not.
    return typed.trimmed().size() > 45 ? "collectionFieldDescMaxLength" : "";
}

CollectionForm::CollectionForm(QObject *parent)
    : Form({textValue("title", titleFault), textValue("description", descriptionFault)}, parent)
{
}

void CollectionForm::setCollection(const Collection &collection)
{
    m_collection = collection;
    beginOwn(collection);
}

QCoro::Task<QVariant> CollectionForm::send()
{
    co_await shared<Collections>().update(m_collection.id, text("title"), text("description"));
    co_return true;
}

void CollectionForm::remove()
{
    const auto &language = shared<LanguageController>();
    // The deletion depends on the answer to the question, and the last function runs once the
    // request has succeeded.
    removing->runIf(
        confirm(shared<Layers>(), "collectionDeleteTitle", language.translate("collectionDeleteConfirm"),
                "commonDelete", Confirmation::Destructive),
        [this] { return shared<Collections>().remove(m_collection.id); },
        [this] {
            forget();
            tell("collectionDeleted");
            emit removed();
        });
}

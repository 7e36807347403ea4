#include "QuickEdit.h"

#include "api/artworks/Artworks.h"

QCoro::Task<LoadedForm::Beginning> QuickEdit::load()
{
    co_return [this] { beginOwn(beginning(m_artwork)); };
}

QCoro::Task<QVariant> QuickEdit::send()
{
    QJsonObject fields = artworkFields();
    for (QJsonValueRef field : fields) {
        if (field.isBool())
            field = int(field.toBool()); // without a project, the server takes them only so
    }
    co_await shared<Artworks>().update(m_artwork.id, fields);
    co_return true;
}

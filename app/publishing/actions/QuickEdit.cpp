#include "QuickEdit.h"

#include "api/artworks/Artworks.h"

void QuickEdit::begin(const Artwork &artwork)
{
    m_artwork = artwork;
    take(artwork);
    emit edited();
    m_isEdited = false;
    emit changed();
}

void QuickEdit::save()
{
    if (!isValid())
        return;
    sending->run([this] { return send(); },
                 [this] {
                     tell("updateSuccess");
                     emit saved();
                 });
}

QCoro::Task<> QuickEdit::send()
{
    QJsonObject fields = writtenFields();
    for (QJsonValueRef field : fields) {
        if (field.isBool())
            field = int(field.toBool()); // without a project, the server takes them only so
    }
    co_await shared<Artworks>().update(m_artwork.id, fields);
}

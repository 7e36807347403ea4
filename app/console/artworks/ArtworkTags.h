#pragma once

#include "components/pages/PageObject.h"

#include <QStringList>

class HttpClient;

/// Gives a work some tags in place of others.
[[nodiscard]] QCoro::Task<> changeTags(HttpClient &client, qint64 artworkId, QStringList present, QStringList wanted);

/// The tags that moderators give a work. Each change is sent at once.
class ArtworkTags : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QVariant artworkId MEMBER m_artworkId)
    Q_PROPERTY(QStringList tags MEMBER m_tags NOTIFY changed)
    Q_PROPERTY(PageAction *changing MEMBER changing CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const changing = new PageAction(this);
    Q_INVOKABLE void add(const QString &text);
    Q_INVOKABLE void remove(const QString &tag);

signals:
    void changed();
    void added();

private:
    QVariant m_artworkId;
    QStringList m_tags;
};

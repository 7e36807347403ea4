#pragma once

#include "api/albums/AlbumSummary.h"
#include "components/pages/PageObject.h"

/// What the user writes about a new album, or about one that he has.
class AlbumForm : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Undefined for a new one.
    Q_PROPERTY(QVariant album MEMBER m_album)
    Q_PROPERTY(QString title MEMBER m_title)
    Q_PROPERTY(QString description MEMBER m_description)
    Q_PROPERTY(bool isPublic MEMBER m_isPublic)
    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const saving = new PageAction(this);
    Q_INVOKABLE void save();

    /// Makes the page ask before it closes with something unsaved in it.
    Q_INVOKABLE void joinPage();
    /// Lets it close, as the album is gone.
    Q_INVOKABLE void forget() { m_isOver = true; }

signals:
    void saved(const AlbumSummary &album);

private:
    bool isChanged() const;
    [[nodiscard]] QCoro::Task<bool> mayClose();
    [[nodiscard]] QCoro::Task<AlbumSummary> send();

    QVariant m_album;
    QString m_title;
    QString m_description;
    bool m_isPublic = true;
    bool m_isOver = false;
};

#pragma once

#include "api/albums/AlbumSummary.h"
#include "publishing/naming/NamedForm.h"

/// What the user writes about a new album, or about one that he has.
class AlbumForm : public NamedForm {
    Q_OBJECT
    QML_ELEMENT

    /// Undefined for a new one.
    Q_PROPERTY(QVariant album MEMBER m_album)
    Q_PROPERTY(bool isPublic MEMBER m_isPublic)

public:
    using NamedForm::NamedForm;

    Q_INVOKABLE void save();

signals:
    void saved(const AlbumSummary &album);

private:
    bool isChanged() const override;
    [[nodiscard]] QCoro::Task<AlbumSummary> send();

    QVariant m_album;
    bool m_isPublic = true;
};

#pragma once

#include "community/homework/HomeworkList.h"

/// What people have made after a work, as its page shows it.
class ArtworkHomework : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 artworkId MEMBER m_artworkId)
    /// One that somebody has come for, or undefined.
    Q_PROPERTY(QVariant highlightId MEMBER m_highlightId NOTIFY changed)
    Q_PROPERTY(PagedList *all READ all CONSTANT)
    /// The first ones of all, and the highlighted one.
    Q_PROPERTY(ListRows *preview READ preview CONSTANT)
    /// Of the whole list; undefined until it is known.
    Q_PROPERTY(QVariant total READ total NOTIFY changed)

    /// That of whoever is signed in, or undefined.
    Q_PROPERTY(QVariant own READ own NOTIFY changed)
    /// The key of the text that tells what the reviewers say of it, and the colour of AppColors for that.
    Q_PROPERTY(QString ownReview READ ownReview NOTIFY changed)
    Q_PROPERTY(QString ownTone READ ownTone NOTIFY changed)
    /// The user has finished a bead task of the work.
    Q_PROPERTY(bool hasFinishedPiece MEMBER m_hasFinishedPiece NOTIFY changed)

public:
    explicit ArtworkHomework(QObject *parent = nullptr);
    void componentComplete() override;

    PagedList *all() { return &m_all; }
    ListRows *preview() { return &m_preview; }
    QVariant total() const { return m_total ? QVariant(*m_total) : QVariant(); }
    QVariant own() const { return m_own ? QVariant::fromValue(*m_own) : QVariant(); }
    QString ownReview() const;
    QString ownTone() const;

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<ListPage<HomeworkSubmission>> fetch(int page, int pageSize);
    void showPreview();
    [[nodiscard]] QCoro::Task<> findOwn();
    [[nodiscard]] QCoro::Task<> findPiece();

    struct Preview : ListRows {
        using ListRows::ListRows;
        using ListRows::showAll;
    };

    qint64 m_artworkId = 0;
    QVariant m_highlightId;
    HomeworkList m_all;
    Preview m_preview;
    std::optional<int> m_total;
    std::optional<HomeworkSubmission> m_own;
    bool m_hasFinishedPiece = false;
};

#pragma once

#include "api/homework/HomeworkSubmission.h"
#include "components/files/PhotoList.h"
#include "components/pages/PageObject.h"

/// Photos and words about what the user has made after a published work. He has one homework for each: if it is there
/// already, this changes it.
class HomeworkForm : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Before the server has told what is there, nothing can be written or sent.
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)
    Q_PROPERTY(bool isReady MEMBER m_isReady NOTIFY changed)
    Q_PROPERTY(bool isUpdate READ isUpdate NOTIFY changed)
    Q_PROPERTY(FinishedPiece piece READ piece NOTIFY changed)

    Q_PROPERTY(QString notes MEMBER m_notes NOTIFY edited)
    Q_PROPERTY(PhotoList *photos MEMBER m_photos)
    Q_PROPERTY(PageAction *sending MEMBER sending CONSTANT)

public:
    explicit HomeworkForm(QObject *parent = nullptr);
    void classBegin() override;
    void componentComplete() override;

    PageAction *const loading = new PageAction(this, PageAction::ByPage);
    PageAction *const sending = new PageAction(this);

    bool isUpdate() const { return m_homework.id != 0; }
    FinishedPiece piece() const { return m_homework; }

    /// Whoever is not signed in can do so first. The bead task may be empty.
    Q_INVOKABLE void open(qint64 artworkId, const QString &taskId);
    Q_INVOKABLE void submit();

signals:
    void changed();
    void edited();
    /// Without an account there is no homework.
    void refused();
    void submitted();

private:
    [[nodiscard]] QCoro::Task<> load();
    /// Tells whether somebody is signed in now.
    [[nodiscard]] QCoro::Task<bool> askForAccount();
    /// Nothing when it could not be sent yet.
    [[nodiscard]] QCoro::Task<std::optional<HomeworkSubmission>> send();
    QString userId() const;

    qint64 m_artworkId = 0;
    QString m_taskId;
    /// The one that is there, with what is known of the beads now.
    HomeworkSubmission m_homework;
    /// Whose homework it is.
    QString m_userId;
    QString m_notes;
    PhotoList *m_photos = nullptr;
    bool m_isReady = false;
    bool m_isEdited = false;
};

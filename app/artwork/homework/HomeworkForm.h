#pragma once

#include "api/homework/HomeworkSubmission.h"
#include "components/forms/LoadedForm.h"

/// Photos and words about what the user has made after a published work. He has one homework for each: if it is there
/// already, this changes it.
class HomeworkForm : public LoadedForm {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 artworkId MEMBER m_artworkId)
    /// The bead task that it was made with, if any.
    Q_PROPERTY(QString taskId MEMBER m_taskId)
    Q_PROPERTY(bool isUpdate READ isUpdate NOTIFY opened)
    Q_PROPERTY(FinishedPiece piece READ piece NOTIFY opened)

public:
    explicit HomeworkForm(QObject *parent = nullptr);

    bool isUpdate() const { return m_homework.id != 0; }
    FinishedPiece piece() const { return m_homework; }

protected:
    QCoro::Task<bool> askForAccount() override;
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &answer) const override;
    QCoro::Task<Beginning> load() override;

private:
    QString photosFault() const;

    qint64 m_artworkId = 0;
    QString m_taskId;
    /// The one that is there, with what is known of the beads now.
    HomeworkSubmission m_homework;
};

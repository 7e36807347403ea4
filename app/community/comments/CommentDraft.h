#pragma once

#include "api/comments/Comment.h"
#include "api/comments/NewComment.h"
#include "components/files/PickedImage.h"

#include <QCoro/QCoroTask>
#include <QImage>
#include <QQmlEngine>

struct ApiObjects;
struct ComponentObjects;

/// A comment that somebody is writing. It outlives the view, a failure and signing in.
class CommentDraft : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("CommentDrafts has one for each target")

    Q_PROPERTY(QString text READ text WRITE setText NOTIFY changed)
    /// The tokens of those whom the user has chosen.
    Q_PROPERTY(QStringList mentioned READ mentioned NOTIFY changed)
    /// The Comment that it answers, if any.
    Q_PROPERTY(QVariant answered READ answered NOTIFY changed)
    /// Small, or null without one.
    Q_PROPERTY(QImage picture MEMBER m_picture NOTIFY changed)
    Q_PROPERTY(QString pictureName MEMBER m_pictureName NOTIFY changed)
    Q_PROPERTY(bool isUploading MEMBER m_isUploading NOTIFY changed)
    Q_PROPERTY(bool isSending MEMBER m_isSending NOTIFY changed)
    /// The user has an account, but may not comment yet.
    Q_PROPERTY(bool isBarred READ isBarred NOTIFY changed)
    /// There is something to send.
    Q_PROPERTY(bool isWritten READ isWritten NOTIFY changed)

public:
    CommentDraft(const CommentTarget &target, ApiObjects &api, ComponentObjects &components, QObject *parent);

    QString text() const { return m_text; }
    void setText(const QString &text);
    QStringList mentioned() const;
    QVariant answered() const { return m_answered ? QVariant::fromValue(*m_answered) : QVariant(); }
    bool isBarred() const;
    bool isWritten() const { return !m_text.trimmed().isEmpty() || !m_pictureAddress.isEmpty(); }

    /// Tells why the user may not, if so.
    Q_INVOKABLE bool mayWrite();

    Q_INVOKABLE void answer(const Comment &comment);
    Q_INVOKABLE void answerNobody();

    /// Names somebody in place of a part of the text, and of an "@" before it. Returns where the caret goes.
    Q_INVOKABLE int mention(const UserSummary &person, int start, int end);
    /// Names somebody whom a comment names, in place of such a part.
    Q_INVOKABLE int mentionAgain(const CommentMention &mention, int start, int end);
    Q_INVOKABLE void removeMention(int place);

    Q_INVOKABLE void choosePicture();
    Q_INVOKABLE void removePicture();

    /// Needs how many comments there are.
    Q_INVOKABLE void send(qint64 count);

    void clear();

signals:
    void changed();
    void sent();
    /// Only somebody with an account can go on.
    void accountWanted();

private:
    [[nodiscard]] QCoro::Task<> uploadPicture();
    [[nodiscard]] QCoro::Task<> post(NewComment comment, qint64 count);
    void tell(const QString &textKey) const;

    const CommentTarget m_target;
    ApiObjects &m_api;
    ComponentObjects &m_components;

    QString m_text;
    QList<CommentMention> m_mentions;
    std::optional<Comment> m_answered;
    QImage m_picture;
    QString m_pictureName;
    QString m_pictureAddress;
    bool m_isUploading = false;
    bool m_isSending = false;
    /// How often it was emptied: what was begun before does not count any more.
    int m_clearings = 0;
};

/*
 * Holds a comment while it is written and carries it through picture upload and sending. Both run
 * as tasks that note m_clearings at their start; clear() raises it, so a task whose number is out
 * of date leaves without touching the draft. m_isUploading and m_isSending keep a second upload or
 * sending from starting. Views learn of all this through changed().
 */
#include "CommentDraft.h"

#include "api/ApiObjects.h"
#include "api/uploads/FileUpload.h"
#include "community/comments/CommentRules.h"
#include "community/mentions/MentionPlaces.h"
#include "components/ComponentObjects.h"
#include "components/layers/FailureToast.h"
#include "conversion/picture/PictureReader.h"
#include "core/tasks/InBackground.h"

CommentDraft::CommentDraft(const CommentTarget &target, ApiObjects &api, ComponentObjects &components, QObject *parent)
    : QObject(parent)
    , m_target(target)
    , m_api(api)
    , m_components(components)
{
    connect(&api.auth, &AuthNotifier::changed, this, &CommentDraft::changed);
}

bool CommentDraft::isBarred() const { return isNotQualified(m_api.auth.state()); }

void CommentDraft::tell(const QString &textKey) const { m_components.layers.tell(textKey); }

void CommentDraft::setText(const QString &text)
{
    // The same text again ends here without a signal, so a view that writes back what it has just
    // read starts no loop.
    if (std::exchange(m_text, text) == text)
        return;
    m_mentions = stillMentioned(m_mentions, text);
    emit changed();
}

QStringList CommentDraft::mentioned() const
{
    QStringList tokens;
    for (const CommentMention &mention : m_mentions)
        tokens += mention.token();
    return tokens;
}

void CommentDraft::answer(const Comment &comment)
{
    if (isBarred()) {
        tell("apiCommentNotQualified");
        return;
    }
    m_answered = comment;
    emit changed();
}

void CommentDraft::answerNobody()
{
    m_answered.reset();
    emit changed();
}

int CommentDraft::mention(const UserSummary &person, int start, int end)
{
    return mentionAgain(mentionOf(person, m_components.language.translate("commentAnonymous")), start, end);
}

int CommentDraft::mentionAgain(const CommentMention &mention, int start, int end)
{
    if (start > 0 && m_text[start - 1] == '@')
        --start;
    // Take "hi@an" with start 3 and end 5: start has moved to 2, the "i" before it asks for a
    // space, and with a token "@Ann" the text becomes "hi @Ann " and the caret goes to 2 + 5 + 1 =
    // 8.
    const bool followsWord = start > 0 && !m_text[start - 1].isSpace() && m_text[start - 1] < QChar(0x2E80);
    const QString token = (followsWord ? " " : "") + mention.token(); // Chinese has no spaces
    m_text.replace(start, end - start, token + ' ');
    // Keeps one entry for each person, the newest.
    m_mentions.removeIf([&](const CommentMention &other) { return other.userUuid == mention.userUuid; });
    m_mentions += mention;
    emit changed();
    return start + int(token.size()) + 1;
}

void CommentDraft::removeMention(int place)
{
    if (place < 0 || place >= m_mentions.size()) // a second press came before the view knew
        return;
    // Needs the list as it still is: after removeAt, place would mean the next person or nobody.
    const QString text = withoutMention(m_mentions, place, m_text);
    m_mentions.removeAt(place);
    m_text = text;
    emit changed();
}

bool CommentDraft::mayWrite()
{
    const AuthState &state = m_api.auth.state();
    const bool isOpen = areCommentsOpen(state);
    // Somebody without an account causes accountWanted() alone, with no message on top.
    if (!state.isRegisteredUser())
        emit accountWanted();
    else if (!isOpen)
        tell(state.appConfig.features.commentEntryVisible ? "apiCommentNotQualified" : "commentEntryDisabled");
    return state.isRegisteredUser() && isOpen;
}

void CommentDraft::choosePicture()
{
    if (!m_isUploading && !m_isSending && mayWrite())
        runAlone(uploadPicture());
}

void CommentDraft::removePicture()
{
    m_picture = {};
    m_pictureName.clear();
    m_pictureAddress.clear();
    emit changed();
}

QCoro::Task<> CommentDraft::uploadPicture()
{
    const QPointer self(this);
    const int asked = m_clearings;
    const auto chosen = co_await m_components.images.pickOriginalImage();
    // m_isUploading is set only after the choice, so another picture may have been chosen first
    // while this picker was open.
    if (!self || !chosen || m_isUploading || m_isSending || asked != m_clearings)
        co_return;
    // Has to come before the new name is set, as it empties the name. It also drops the old
    // address, which could otherwise be sent with the new picture.
    removePicture();
    m_isUploading = true;
    m_pictureName = chosen->name;
    emit changed();
    QString address;
    try {
        const PickedImage photo =
            co_await inBackground([chosen] { return pictureToSend(chosen->bytes, chosen->name); });
        const QImage small = co_await inBackground([photo] { return readPicture(photo.bytes, {112, 112}); });
        // The flag is not reset here: clear() has done so, and it may already belong to a newer
        // upload.
        if (!self || asked != m_clearings)
            co_return;
        m_picture = small;
        emit changed();
        address = (co_await uploadFile(m_api.client, photo.bytes, photo.name, "comment_image")).url;
    } catch (const Failure &failure) {
        qInfo("%s", failure.what());
    }
    if (!self || asked != m_clearings)
        co_return;
    m_isUploading = false;
    // Empty when something above threw, but also when the upload answered without an address; both
    // count as failed.
    if (address.isEmpty()) {
        removePicture();
        tellFailure(m_components.layers, "commentImageUploadFailed");
    } else {
        m_pictureAddress = address;
        emit changed();
    }
}

void CommentDraft::send(qint64 count)
{
    if (m_isSending || !mayWrite())
        return;
    if (m_isUploading) {
        tell("commentImageUploading");
        return;
    }
    if (!isWritten())
        return;
    // Mentions are placed in the trimmed text, since that is what is sent: in "  hi @Ann" the name
    // moves from 5 to 3.
    const QString content = m_text.trimmed();
    runAlone(post({.target = m_target,
                   .content = content,
                   .imageUrl = m_pictureAddress,
                   .replyToId = m_answered ? m_answered->id : 0,
                   .topId = m_answered ? m_answered->threadId() : 0,
                   .mentions = placeMentions(m_mentions, content)},
                  count));
}

/// The text that tells why a comment was refused.
static QString reasonFor(const Failure &failure)
{
    constexpr int isBlocked = 60514;
    // Null for other kinds of Failure, which then end as commentSendFailed.
    const auto *refusal = dynamic_cast<const ApiException *>(&failure);
    if (refusal && refusal->code() == isBlocked)
        return "commentBlockedHint";
    return refusal && refusal->textKey() != "apiUnknownError" ? refusal->textKey() : "commentSendFailed";
}

QCoro::Task<> CommentDraft::post(NewComment comment, qint64 count)
{
    const QPointer self(this);
    const int asked = m_clearings;
    m_isSending = true;
    emit changed();
    QString failure;
    try {
        co_await m_api.comments.post(comment, count);
    } catch (const Failure &error) {
        qInfo("%s", error.what());
        failure = reasonFor(error);
    }
    if (!self || asked != m_clearings)
        co_return;
    m_isSending = false;
    if (failure.isEmpty()) {
        // Empties the draft before sent() goes out. A failure, below, keeps text, picture and
        // answer for another try.
        clear();
        tell("commentSendSuccess");
        emit sent();
    } else {
        emit changed();
        tellFailure(m_components.layers, failure);
    }
}

void CommentDraft::clear()
{
    ++m_clearings;
    m_isSending = m_isUploading = false;
    m_text.clear();
    m_mentions.clear();
    m_answered.reset();
    // Comes last because it emits changed(): views then find the whole draft empty.
    removePicture();
}

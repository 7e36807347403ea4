#include "TopicForm.h"

#include "api/session/AuthNotifier.h"
#include "api/topics/Topics.h"
#include "components/texts/LanguageController.h"

void TopicForm::classBegin()
{
    PageObject::classBegin();
    askBeforeLosing([this] { return !m_isSubmitted && !isEmpty() ? "topicCreateLeaveHint" : ""; });
    connect(&shared<AuthNotifier>(), &AuthNotifier::accountReplaced, this, &TopicForm::clear);
}

void TopicForm::clear()
{
    m_title.clear();
    m_intro.clear();
    m_description.clear();
    m_photos->show({});
    m_draft.reset();
    emit edited();
    emit drafted();
}

bool TopicForm::isEmpty() const
{
    return (m_title + m_intro + m_description).trimmed().isEmpty() && m_photos->count() == 0;
}

QString TopicForm::context() const
{
    const LanguageController &language = shared<LanguageController>();
    QStringList parts;
    for (const auto &[key, text] :
         {std::pair("topicCreateAiContextTitle", m_title), std::pair("topicCreateAiContextIntro", m_intro),
          std::pair("topicCreateAiContextDescription", m_description)}) {
        if (const QString value = text.trimmed(); !value.isEmpty())
            parts += language.translate(key, {{"value", value}});
    }
    return parts.join("。");
}

void TopicForm::draft(const QString &idea, const QString &feedback, const QString &context)
{
    if (isBusy() || idea.trimmed().isEmpty())
        return;
    drafting->run(
        [&] {
            return shared<Topics>().draftWithAi({idea, m_draft, feedback, context});
        },
        [this](const TopicDraft &draft) {
            m_draft = draft;
            m_title = draft.title;
            m_intro = draft.intro;
            m_description = draft.description;
            emit edited();
            emit drafted();
            tell("topicCreateAiDraftSuccess");
        });
}

void TopicForm::submit()
{
    if (isBusy())
        return;
    const qsizetype length = m_title.trimmed().size();
    m_titleFailure = length == 0 ? "topicCreateFieldTitleRequired" : length < 2 ? "topicCreateFieldTitleMin" : "";
    emit titleFailureChanged();
    if (!m_titleFailure.isEmpty())
        return;
    sending->run([this] { return send(); },
                 [this](const std::optional<Topic> &topic) {
                     m_isSubmitted = true;
                     tell("topicCreateSuccess");
                     emit submitted(*topic); // this page is there, so it was sent
                 });
}

QCoro::Task<std::optional<Topic>> TopicForm::send()
{
    const QPointer self(this);
    Topics &topics = shared<Topics>();
    Topic topic;
    topic.title = m_title.trimmed();
    topic.intro = m_intro.trimmed();
    topic.description = m_description.trimmed();
    const QList<PhotoImage> photos = co_await m_photos->send("other");
    if (!self) // whoever leaves meanwhile does not want it any more
        co_return std::nullopt;
    for (const PhotoImage &photo : photos)
        topic.examplePicUrls += photo.url;
    co_return co_await topics.create(topic);
}

#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// What a model makes of words and pictures, in words: better descriptions, ideas, sizes, and texts to post.
class AiTexts {
public:
    AiTexts(PathServer &server, Accounts &accounts);

    /// What a better description costs.
    int descriptionPrice = 1;
    /// The model writes this instead of a text with all its parts.
    std::optional<QString> post;

private:
    void answerDescriptions(PathServer &server);
    void answerPosts(PathServer &server);

    Accounts &m_accounts;
};

} // namespace standin

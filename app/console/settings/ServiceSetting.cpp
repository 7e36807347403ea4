/*
 * Turns a configuration entry into a row that tells how to present it: by which text, in which
 * category and with which control. rowFor looks the key up in a fixed table, and then lets the
 * value turn a text control into one for numbers. Keys that the table lacks still get a row.
 */
#include "ServiceSetting.h"

#include "components/forms/FormValue.h"

namespace {

// What is known of a setting before its value is seen. The members are plain pointers and
// enumerators, so that the whole table can be constexpr.
struct KnownSetting {
    const char *key;
    const char *textKey;
    ConfigCategory category;
    ConfigControl control = ConfigControl::text; ///< or a number, as its value has it
};

using enum ConfigCategory;
using enum ConfigControl;

// Keys must match exactly, and the first match wins. A row without a control starts as text, which
// leaves it to the value whether it becomes a number.
constexpr KnownSetting knownSettings[] = {
    {"jwt_secret", "configJwtSecret", security, secret},
    {"jwt_expire_seconds", "configTokenExpire", security},
    {"jwt_renew_threshold", "configTokenRenewThreshold", security},
    {"refresh_expire_seconds", "configRefreshExpire", security},
    {"register_email_verify", "configRegisterEmailVerify", registration, toggle},
    {"reset_email_verify", "configResetPasswordCode", registration, toggle},
    {"verify_code_expire", "configCodeExpire", verification},
    {"verify_code_cooldown", "configCodeCooldown", verification},
    {"nickname_change_limit", "configNicknameLimitDay", user},
    {"avatar_change_limit", "configAvatarLimitMonth", user},
    {"gender_change_limit", "configGenderLimitMonth", user},
    {"deactivate_cooldown_days", "configDeactivateCooldown", user},
    {"artwork_review_enabled", "configArtworkReview", review, toggle},
    {"comment_review_enabled", "configCommentReview", review, toggle},
    {"topic_review_enabled", "configTopicReview", review, toggle},
    {"comment_entry_visible", "configCommentEntry", clientEntry, toggle},
    {"credits_entry_visible", "configCreditEntry", clientEntry, toggle},
    {"voziruro_enabled", "configAiPixelEntry", clientEntry, toggle},
    {"comment_require_qualified", "configCommentNeedQuasiUser", commentPolicy, toggle},
    {"artwork_daily_publish_limit", "configArtworkDailyLimit", rateLimit, limit},
    {"comment_daily_publish_limit", "configCommentDailyLimit", rateLimit, limit},
    {"topic_daily_publish_limit", "configTopicDailyLimit", rateLimit, limit},
    {"login_exp_daily_limit", "configLoginExpLimit", experience},
    {"publish_exp_daily_limit", "configPublishExpLimit", experience},
    {"liked_exp_daily_limit", "configLikedExpLimit", experience},
    {"collected_exp_daily_limit", "configFavoritedExpLimit", experience},
    {"comment_exp_daily_limit", "configCommentExpLimit", experience},
    {"profile_exp_daily_limit", "configProfileExpLimit", experience},
    {"exp_daily_limit", "configGlobalExpLimit", experience},
    {"artwork_animation_preview_default_delay_ms", "configAnimFrameInterval", artwork},
    {"artwork_editorial_tag_weight_bonus", "configTagWeightBoost", artwork},
    {"app_intro", "configAboutIntro", app, longText},
    {"app_contact_email", "configContactEmail", app},
    {"app_icp_number", "configIcpNumber", app},
    {"app_upload_max_size", "configUploadSizeLimit", app},
    {"credits_monthly_grant_admin", "configAdminMonthlyCredits", credits},
    {"credits_register_bonus", "configRegisterCredits", credits},
    {"credits_register_bonus_expire_days", "configRegisterCreditDays", credits},
    {"voziruro_max_width", "configOutputMaxWidth", voziruro},
    {"voziruro_max_height", "configOutputMaxHeight", voziruro},
    {"voziruro_max_active_jobs", "configUserConcurrency", voziruro},
    {"voziruro_job_timeout_sec", "configTaskTimeout", voziruro},
    {"voziruro_job_retention_days", "configTaskRetention", voziruro},
};

} // namespace

// Tells whether the text is just what QString::number would write for its number. "30" is, but
// "030" and "+5" are not, as they would come back as "30" and "5". Text that changes in this way
// must not be treated as a number.
bool isPlainNumber(const QString &text)
{
    const std::optional<qint64> number = wholeNumberIn(text);
    return number && QString::number(*number) == text;
}

ServiceSetting rowFor(const ConfigEntry &entry)
{
    ServiceSetting row{.key = entry.key, .description = entry.description};
    const auto *known = std::ranges::find(knownSettings, entry.key, &KnownSetting::key);
    // For an unknown key, the text key, category and control stay as ServiceSetting has them by
    // default.
    if (known != std::end(knownSettings)) {
        row.textKey = known->textKey;
        row.category = known->category;
        row.control = known->control;
    }
    // Only the two text controls give way to the value. A toggle with the value "1" or a secret
    // with "1234" must keep its control, although both look like numbers. So "jwt_expire_seconds"
    // with "3600" gets the number control, and with "1h" it stays text.
    const bool goesByValue = row.control == ConfigControl::text || row.control == ConfigControl::longText;
    if (goesByValue && isPlainNumber(entry.value))
        row.control = ConfigControl::number;
    return row;
}

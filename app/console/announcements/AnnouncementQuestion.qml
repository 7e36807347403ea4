import Tessellane.Components
import Tessellane.Console

// Asks before everybody reads an announcement in another form.
ChangeQuestion {
    title: Texts.translate("adminAnnouncementChangeTitle")
    labelOf: AnnouncementTexts.fieldLabel
    textOf: AnnouncementTexts.textOf
}

import QtQuick
import Tessellane.Components
import Tessellane.Console

// Writes an announcement.
FormDialog {
    id: dialog

    property var announcement

    title: Texts.translate(announcement ? "adminAnnouncementEdit" : "adminAnnouncementCreate")
    preferredWidth: 480
    sendLabel: Texts.translate(announcement ? "profileSave" : "libraryCreate")
    form: AnnouncementForm {
        announcement: dialog.announcement
        photos: PhotoList { most: 1 }
    }

    FormLine { name: "title"; focus: true; label: AnnouncementTexts.fieldLabel(name) }
    FormText { name: "content"; label: AnnouncementTexts.fieldLabel(name); fewestLines: 4 }
    FormPhotos { title: Texts.translate("adminFieldImage") }
    CodeChoice { name: "type"; label: AnnouncementTexts.fieldLabel(name); codes: AnnouncementTexts.types }
    CodeChoice { name: "priority"; label: AnnouncementTexts.fieldLabel(name); codes: AnnouncementTexts.priorities }
    FormFailure {}
}

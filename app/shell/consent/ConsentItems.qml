import Tessellane.Account
import Tessellane.Components

// What the program needs to know and to keep.
BulletList {
    texts: ["privacyConsentItemStorage", "privacyConsentItemPhotos", "privacyConsentItemDevice",
            "privacyConsentItemNetwork"].map(key => Texts.translate(key))
}
